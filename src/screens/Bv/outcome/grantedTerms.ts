import { isWholeQuotation } from '@/api/loans/quotation';
import type { ProposalDetails } from '@/api/loans/simulation';

import type { BvLoan } from '../bvClient';

/**
 * The terms that BV has approved, as far as BV sends them. The person's quotation adds missing values and more details, but
 * only if BV has approved the same terms.
 */
export const grantedTerms = (loan: BvLoan) => {
  const { approvedAmount, approvedInstallment, approvedInstallmentValue, monthlyPercentage, totalPayableAmount } = loan;
  const asked = loan.proposalDetails ?? {};
  const isAsAsked =
    isOneOf(approvedAmount, asked.loanAmountReleased, asked.loanAmountTotal) &&
    isOneOf(approvedInstallment, asked.loanTerm) &&
    isOneOf(approvedInstallmentValue, asked.loanTermAmount) &&
    isOneOf(monthlyPercentage, asked.monthlyInterestRate);
  const quotation = isAsAsked ? asked : {};
  return {
    // Some values include the costs of the loan. The person gets the amount without them.
    loanAmount: quotation.loanAmountReleased || approvedAmount,
    loanTerm: approvedInstallment || quotation.loanTerm,
    installmentAmount: approvedInstallmentValue || quotation.loanTermAmount,
    monthlyInterestRate: monthlyPercentage || quotation.monthlyInterestRate,
    total: totalPayableAmount,
    details: isWholeQuotation(quotation as ProposalDetails) ? (quotation as ProposalDetails) : undefined,
  };
};

/** True if an approved value is the same as the requested one. A missing value counts as the same. */
const isOneOf = (granted: number | undefined, ...asked: (number | undefined)[]) => {
  const known = asked.filter((figure) => figure !== undefined);
  return !granted || known.length === 0 || known.some((figure) => Math.abs(figure - granted) < 0.01);
};
