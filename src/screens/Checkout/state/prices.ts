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
  /** The fee of the chosen payment method, in centavos. */
  tariff: number;
  services: CheckoutServices;
  rules: InstallmentRule[];
};

/** With two cards, each one pays at least one real. */
export const LEAST_SHARE = 100;

/**
 * All amounts of the checkout, in centavos. They follow from the items and the payment method. They are calculated
 * together, so that they always match.
 */
export const pricesOf = (choice: Choice, { tariff, services, rules }: Rates) => {
  const { debits, deeplinkInfos, selectedPaymentMethods: methods } = choice;
  // The payment method decides the fee. Before the person has chosen one, the fee of the licensing or of the RENAINF fines
  // counts.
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

/** The person sets the first card's amount. The second card pays the rest. */
const sharesOf = (total: number, { length }: CheckoutPaymentMethod[], [first]: number[]) => {
  if (length === 0) return [];
  if (length === 1) return [total];
  if (first === undefined) return [];
  const share = Math.max(LEAST_SHARE, Math.min(first, total - LEAST_SHARE));
  return [share, total - share];
};
