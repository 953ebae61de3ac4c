import { httpStatus } from '@/platform/http';

import { type ListedProposal, mayTurnUp, type Terms } from '../openProposals';
import type { TracingOptions } from '../tracing/tracing';
import { lendersOf, type Partner, refiClient, type RefiDTO } from './refi';
import type { ProposalDetails } from './simulation';

/** A person gets one loan at a time, whichever the lender and the vehicle. */
export const LOAN = 'loan';

/** By these a loan has ended. Until then nobody gets another. */
export const ENDED = ['NEGADO', 'CONCLUIDO', 'EXPIRADO'];

type Asked = {
  partner: Partner;
  vehicleId: number;
  installment: number;
  /** Reais: each that was sent, as the lender may list any of them. */
  amounts: (number | undefined)[];
};

/** What a loan is told from others by, the first amount being the one that the person knows. */
export const loanTerms = ({ partner, vehicleId, installment, amounts }: Asked): Terms => ({
  partner,
  vehicleId,
  installment,
  amount: amounts.filter((amount) => amount !== undefined),
});

/** The terms of a quotation. What somebody asked for, and what it costs in all, may differ from what they get. */
export const quotedLoanTerms = (partner: Partner, vehicleId: number, quoted: ProposalDetails, asked?: number) =>
  loanTerms({
    partner,
    vehicleId,
    installment: quoted.loanTerm,
    amounts: [quoted.loanAmountReleased, quoted.loanAmountTotal, asked],
  });

/** A loan as it is told from others. */
export const toListedLoan = ({ id, createdAt, status, ...loan }: RefiDTO): ListedProposal => {
  const { partner, vehicleId, installment, amount } = loan;
  return {
    id: String(id ?? createdAt),
    hasEnded: ENDED.includes(status),
    terms: { partner, vehicleId, installment, amount },
    madeAt: Date.parse(createdAt ?? ''),
  };
};

/**
 * The loan that the person has, if any, as `sendProposal` wants to know it. The loan service also answers 500 when there is none.
 * Then its offers tell more: who has a loan under way gets no offer.
 */
export const askForLoans = async (phone: string, vehicleId: number, tracing?: TracingOptions) => {
  try {
    return [await refiClient.getProposalByPhone(phone, tracing)];
  } catch (error) {
    if (httpStatus(error) === 404) return [];
    if (httpStatus(error) !== 500 || (await mayTurnUp(LOAN))) throw error;
    const eligibility = await refiClient.fetchRefiEligibility(phone, vehicleId);
    if (eligibility.isCustomer === false) return [];
    if (lendersOf(eligibility).length === 0) throw error;
    return undefined;
  }
};
