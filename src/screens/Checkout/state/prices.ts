import type { CheckoutPaymentMethod } from '@/api/checkout/checkoutRecords';
import type { CheckoutState } from '@/store/checkout/checkout';
import type { InstallmentRule } from '@/store/checkout/installmentTexts';
import { calculateTotals, type CheckoutServices } from '@/store/checkout/totals';
import { applyInstallmentRule } from '@/utils/money';

type Choice = Pick<
  CheckoutState,
  'debits' | 'deeplinkInfos' | 'selectedPaymentMethods' | 'totalByPaymentMethod' | 'installments'
>;

type Rates = {
  /** What the chosen way to pay costs, in centavos. */
  tariff: number;
  services: CheckoutServices;
  rules: InstallmentRule[];
};

/** Of two cards each pays at least one real. */
export const LEAST_SHARE = 100;

/**
 * All amounts of the checkout, in centavos. They follow from what is bought and how it is paid, and are computed together, so
 * that they always fit each other.
 */
export const pricesOf = (choice: Choice, { tariff, services, rules }: Rates) => {
  const { debits, deeplinkInfos, selectedPaymentMethods: methods } = choice;
  // The way to pay decides the fee. Before it is chosen, the fee of the licensing or of RENAINF fines counts.
  const fee = methods.length > 0 ? { feeOverride: tariff } : { fee: services.licenseService?.fee.value, services };
  const { total, serviceFee } = calculateTotals(debits, { deeplinkInfos, ...fee });
  const shares = sharesOf(total, methods, choice.totalByPaymentMethod);
  const chosen = methods.map((method, index) =>
    method === 'CREDIT_CARD' ? rules.find(({ installment }) => installment === choice.installments[index]) : undefined,
  );
  const withInterest = shares.map((share, index) => {
    const rule = chosen[index];
    return rule ? applyInstallmentRule(share, rule).value : share;
  });

  return {
    total,
    serviceFee,
    totalByPaymentMethod: shares,
    totalWithInterestByPaymentMethod: withInterest,
    totalWithInterests: withInterest.length > 0 ? withInterest.reduce((sum, amount) => sum + amount) : total,
    // If the number of instalments is no longer offered, the person has to choose again.
    installments: methods.length > 0 ? chosen.map((rule) => rule?.installment ?? 0) : [0],
    interestFeeByPaymentMethod: chosen.map((rule) => Number(((rule?.interests ?? 0) / 100).toFixed(6))),
  };
};

/** The first card pays what the person says, the second one the rest. */
const sharesOf = (total: number, { length }: CheckoutPaymentMethod[], [first]: number[]) => {
  if (length === 0) return [];
  if (length === 1) return [total];
  if (first === undefined) return [];
  const share = Math.max(LEAST_SHARE, Math.min(first, total - LEAST_SHARE));
  return [share, total - share];
};
