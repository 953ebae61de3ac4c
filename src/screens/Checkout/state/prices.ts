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
 * Every amount of the checkout, from what is bought and how it is paid. They are worked out together, so that none of them
 * is ever that of another choice. In centavos.
 */
export const pricesOf = (choice: Choice, { tariff, services, rules }: Rates) => {
  const { debits, deeplinkInfos, selectedPaymentMethods: methods } = choice;
  // The way to pay decides the fee; before it is chosen there is that of the licensing, or of RENAINF fines.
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
    // A number of instalments that is no longer offered is none.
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
