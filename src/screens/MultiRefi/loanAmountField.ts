import { numberToReal } from '@/utils/money';

/** In reais. */
const LEAST_LOAN = 5000;

export const isLendable = (amount: number, most: number) => amount >= LEAST_LOAN && amount <= most;

/** The field for the loan's amount, with its limits. */
export const loanAmountField = (most: number) => {
  const limits = `De ${numberToReal(LEAST_LOAN)} até ${numberToReal(most)}`;
  return {
    name: 'intendedCredit',
    type: 'money',
    required: true,
    validate: (amount: number) => isLendable(amount, most),
    validateMessage: limits,
    disclaimer: limits,
  } as const;
};
