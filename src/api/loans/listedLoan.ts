import { httpStatus } from '@/platform/http';

import { hasSentProposal, type ListedProposal, mayTurnUp, type Terms } from '../openProposals';
import type { TracingOptions } from '../tracing/tracing';
import { lendersOf, type Partner, refiClient, type RefiDTO } from './refi';
import type { ProposalDetails } from './simulation';

/** The scope of all loans. A person gets one loan at a time, whichever the lender and the vehicle. */
export const LOAN = 'loan';

/** With these statuses, a loan has ended. Until then, the person can't get another one. */
export const ENDED = ['NEGADO', 'CONCLUIDO', 'EXPIRADO'];

type Asked = {
  partner: Partner;
  vehicleId: number;
  installment: number;
  /** In reais. All amounts that were sent, because the lender may list any of them. */
  amounts: (number | undefined)[];
};

/** The data that distinguish a loan from others. The first amount is the one that the person knows. */
export const loanTerms = ({ partner, vehicleId, installment, amounts }: Asked): Terms => ({
  partner,
  vehicleId,
  installment,
  amount: amounts.filter((amount) => amount !== undefined),
});

/**
 * The terms of a quotation. The amount that the person asked for, and the total cost, may differ from the amount that they
 * get.
 */
export const quotedLoanTerms = (partner: Partner, vehicleId: number, quoted: ProposalDetails, asked?: number) =>
  loanTerms({
    partner,
    vehicleId,
    installment: quoted.loanTerm,
    amounts: [quoted.loanAmountReleased, quoted.loanAmountTotal, asked],
  });

/** A loan in the form that `sendProposal` compares. */
export const toListedLoan = ({ id, createdAt, status, ...loan }: RefiDTO): ListedProposal => {
  const { partner, vehicleId, installment, amount } = loan;
  return {
    id: String(id ?? createdAt ?? ''),
    hasEnded: ENDED.includes(status),
    terms: { partner, vehicleId, installment, amount },
    madeAt: Date.parse(createdAt ?? ''),
  };
};

/**
 * The loan service also answers 500 if there is no loan. An empty answer doesn't prove that there is none, and counts as 502.
 */
const UNCLEAR: unknown[] = [500, 502];

/**
 * The person's loan, if there is one, in the form for `sendProposal`. If the loan service's answer is unclear, the lenders'
 * offers help: a person with an active loan gets no offers.
 */
export const askForLoans = async (phone: string, vehicleId: number, tracing?: TracingOptions) => {
  try {
    const loan = await refiClient.getProposalByPhone(phone, tracing, await hasSentProposal(LOAN));
    return loan ? [loan] : [];
  } catch (error) {
    if (!UNCLEAR.includes(httpStatus(error)) || (await mayTurnUp(LOAN))) throw error;
    const eligibility = await refiClient.fetchRefiEligibility(phone, vehicleId);
    if (eligibility?.isCustomer === false) return [];
    if (lendersOf(eligibility).length === 0) throw error;
    return undefined;
  }
};
