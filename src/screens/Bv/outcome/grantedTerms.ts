import { isWholeQuotation } from '@/api/loans/quotation';
import type { ProposalDetails } from '@/api/loans/simulation';

import type { BvLoan } from '../bvClient';

/**
 * What BV has granted, as far as it says so. The quotation that was asked for fills the gaps, and has more to tell, unless BV
 * grants something else.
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
    // Some count what the loan costs as a part of it. The person gets the rest.
    loanAmount: quotation.loanAmountReleased || approvedAmount,
    loanTerm: approvedInstallment || quotation.loanTerm,
    installmentAmount: approvedInstallmentValue || quotation.loanTermAmount,
    monthlyInterestRate: monthlyPercentage || quotation.monthlyInterestRate,
    total: totalPayableAmount,
    details: isWholeQuotation(quotation as ProposalDetails) ? (quotation as ProposalDetails) : undefined,
  };
};

/** Whether a granted figure is what was asked for. One that is missing says nothing against it. */
const isOneOf = (granted: number | undefined, ...asked: (number | undefined)[]) => {
  const known = asked.filter((figure) => figure !== undefined);
  return !granted || known.length === 0 || known.some((figure) => Math.abs(figure - granted) < 0.01);
};
