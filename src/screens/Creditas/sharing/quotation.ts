import type { CreditasLoan } from '@/api/loans/creditasClient';

/** The loan's conditions for a picture. Amounts are in reais, and the monthly rate is in percent. */
export type QuotationItem = {
  loanAmount: number;
  loanTerm: number;
  installmentAmount: number;
  monthlyInterestRate: number;
};

/** What Creditas has approved. Undefined until it tells all of it. */
export const approvedQuotation = ({
  approvedAmount: loanAmount,
  approvedInstallment: loanTerm,
  approvedInstallmentValue: installmentAmount,
  monthlyPercentage: monthlyInterestRate = 0,
}: CreditasLoan): QuotationItem | undefined =>
  loanAmount && loanTerm && installmentAmount
    ? { loanAmount, loanTerm, installmentAmount, monthlyInterestRate }
    : undefined;
