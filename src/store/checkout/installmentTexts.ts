import { applyInstallmentRule } from '@/utils/money';

/** A number of instalments, and the percentage that it adds to the whole amount. */
export type InstallmentRule = { id?: number | string; installment: number; interests: number };

/** "12x de R$ 45,67", from the rule with the most instalments or the one with the fewest. */
export const formatInstallments = (
  rules: InstallmentRule[] | undefined,
  amount: number,
  which: 'highest' | 'lowest' = 'highest',
) => {
  const pick = which === 'highest' ? Math.max : Math.min;
  const count = pick(...(rules ?? []).map(({ installment }) => installment));
  const rule = rules?.findLast(({ installment }) => installment === count);
  return rule ? applyInstallmentRule(amount, rule).formatted : '';
};

/** The same text in two pieces, so that the amount can stand out. */
export const getInstallmentsTextPieces = (...args: Parameters<typeof formatInstallments>) => {
  const [count, amount] = formatInstallments(...args).split('R$');
  return amount === undefined ? '' : ([count, amount.trim()] as const);
};
