import type { CreditasLoan } from '@/api/loans/creditasClient';

/** The loan's conditions for a picture. Amounts are in reais, and the monthly rate is in percent. */
export type QuotationItem = {
  loanAmount: number;
  loanTerm: number;
  installmentAmount: number;
  monthlyInterestRate: number;
};

export const approvedQuotation = (proposal: CreditasLoan): QuotationItem => ({
  loanAmount: proposal.approvedAmount ?? 0,
  loanTerm: proposal.approvedInstallment ?? 0,
  installmentAmount: proposal.approvedInstallmentValue ?? 0,
  monthlyInterestRate: proposal.monthlyPercentage ?? 0,
});
