import { findMissing } from '@/platform/needs';

import type { ProposalDetails } from './simulation';

type Figure = {
  [Field in keyof ProposalDetails]: ProposalDetails[Field] extends number ? Field : never;
}[keyof ProposalDetails];

const FIGURES: Record<Figure, 'number'> = {
  loanTerm: 'number',
  loanTermAmount: 'number',
  loanAmountTotal: 'number',
  loanAmountReleased: 'number',
  loanAmountReleasedPercentage: 'number',
  totalEffectiveCost: 'number',
  monthlyInterestRate: 'number',
  yearlyInterestRate: 'number',
  cetMonthlyInterestRate: 'number',
  cetYearlyInterestRate: 'number',
  iofValue: 'number',
  iofPercentage: 'number',
  tariffFeeAmount: 'number',
  tariffFeePercentage: 'number',
  registerFeeAmount: 'number',
  registerFeePercentage: 'number',
  registrationServiceFeeAmount: 'number',
  registrationServiceFeePercentage: 'number',
  totalFeeCost: 'number',
  totalFeeCostPercentage: 'number',
};

/** For an answer with quotations. An incomplete one doesn't spoil the others. */
export const QUOTED = Object.fromEntries(Object.keys(FIGURES).map((name) => [name, 'number?'])) as Record<
  Figure,
  'number?'
>;

/**
 * True if the quotation is complete. The lender needs all these fields back with a proposal, and the person sees most of
 * them before.
 */
export const isWholeQuotation = (details?: ProposalDetails): details is ProposalDetails =>
  Boolean(details?.simulationCode) && !findMissing(details, { ...FIGURES, firstExpirationDate: 'string' });
