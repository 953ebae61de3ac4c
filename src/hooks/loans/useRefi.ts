import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { justDone } from '@/api/justDone';
import { askForLoans, ENDED, LOAN, toListedLoan } from '@/api/loans/listedLoan';
import { lendersOf, PROPOSAL, refiClient, type RefiDTO, type RefiEligibility } from '@/api/loans/refi';
import { confirmProposals, hasSentProposal, isAwaited } from '@/api/openProposals';
import { lookOnceMore, queryClient, renew } from '@/api/queryClient';
import type { TracingOptions } from '@/api/tracing/tracing';
import { asNeeded } from '@/platform/needs';
import { store } from '@/store/store';

import { pauseBeforeLook, useUntoldProposals } from '../orders/useOpenProposals';
import { noneWhere } from '../query/noneWhere';
import { useUser } from '../user/useUser';
import { useVehicle } from '../vehicle/useVehicle';

const TWO_MINUTES = 120_000;

/** The person's loan. A new one takes the place of a former one. */
const changedLoan = justDone<RefiDTO>(
  'loan',
  (loan) => [toListedLoan(loan).id, loan.status],
  () => lookOnceMore('creditas'),
);

const changedOffers = justDone<RefiEligibility>(
  'loanOffers',
  (eligibility) => lendersOf(eligibility).length > 0,
  () => lookOnceMore('EligibilityRefi'),
);

/** With this status, the loan service also says that there is no loan. */
const NOTHING = [500];

/** For a while after a proposal was sent, a failure doesn't prove that there is no loan. */
const askForLoan = async (phone: string, tracing?: TracingOptions) => {
  if (!(await hasSentProposal(LOAN))) {
    return refiClient.getProposalByPhone(phone, tracing).catch(noneWhere(['creditas', phone], NOTHING));
  }
  const loans = await askForLoans(phone, store.getState().user.user.lastVehicleId ?? 0, tracing);
  return loans?.[0] ?? null;
};

const fetchLoan = async (phone: string, tracing?: TracingOptions) => {
  const former = queryClient.getQueryData<RefiDTO>(['creditas', phone]);
  const askedAt = Date.now();
  let listed: RefiDTO | null;
  try {
    listed = await askForLoan(phone, tracing);
  } catch (error) {
    // The loan service may also answer with an error until it lists a new loan.
    const made = changedLoan.read(phone, undefined);
    if (made) return made;
    throw error;
  }
  const hasNews = await confirmProposals(LOAN, () => (listed ? [toListedLoan(listed)] : []), askedAt);
  if (hasNews) void renew(['openProposals']);
  const loan = changedLoan.read(phone, listed ?? undefined) ?? null;
  // Lenders may make offers again, as before the loan.
  const hasEnded = !goesOn(loan) && (changedOffers.allow(phone) || goesOn(former));
  // While the person has this loan, lenders offer no other one.
  const known = queryClient.getQueriesData<RefiEligibility | null>({ queryKey: ['EligibilityRefi', phone] });
  const isNew = goesOn(loan) && known.some(([, eligibility]) => eligibility && !eligibility.isCustomer);
  if (isNew || hasEnded) void renew(['EligibilityRefi']);
  return loan;
};

export const goesOn = (loan?: RefiDTO | null) => Boolean(loan && !ENDED.includes(loan.status));

/** The person's loan secured by the vehicle. There is at most one, from any lender. */
export const useRefi = (tracing?: TracingOptions) => {
  const { phone = '' } = useUser().data.user;
  const { data: eligibility, isLoading } = useEligibilityRefi();
  const untold = useUntoldProposals(LOAN);
  const isConfirming = untold.length > 0;
  const queryKey = ['creditas', phone] as const;
  const isNeeded = Boolean(phone && (eligibility?.isCustomer || isConfirming));

  const query = useQuery({
    queryKey,
    queryFn: () => fetchLoan(phone, tracing),
    enabled: isNeeded,
    staleTime: isConfirming ? 0 : TWO_MINUTES,
    refetchInterval: pauseBeforeLook(untold, isAwaited),
  });
  // Nobody waits for the look at whoever has no loan as far as the app knows (`lookAgainAtLoan`).
  return { ...query, isLoading: isLoading || (isNeeded && query.isLoading) };
};

/** The last expired proposal for the current vehicle, if there is no other. */
export const useExpiredRefi = (enabled = true) => {
  const { phone = '' } = useUser().data.user;
  const { id } = useVehicle().data;
  const active = useRefi();
  const queryKey = ['creditasExpired', phone, id] as const;

  return useQuery({
    queryKey,
    queryFn: () => refiClient.getExpiredProposalByPhoneAndVehicleId(phone, id).catch(noneWhere(queryKey, NOTHING)),
    enabled: enabled && Boolean(phone && id && !active.isLoading && !active.data),
    staleTime: TWO_MINUTES,
  });
};

/** Whether the person has a loan secured by the current vehicle, or could get one. */
export const useEligibilityRefi = (enabled = true) => {
  const { phone = '' } = useUser().data.user;
  const { id } = useVehicle().data;
  const queryKey = ['EligibilityRefi', phone, id] as const;
  return useQuery({
    queryKey,
    queryFn: async () => {
      const eligibility = await refiClient.fetchRefiEligibility(phone, id).catch(noneWhere(queryKey, NOTHING));
      return eligibility && (changedOffers.read(phone, eligibility) ?? null);
    },
    enabled: enabled && Boolean(phone && id),
  });
};

/** The lenders that would accept the current vehicle, and whether the person already has a loan. */
export const useShouldShowRefiService = () => {
  const { data: eligibility, isLoading, isError, isFetched } = useEligibilityRefi();
  const lenders = Object.entries(eligibility?.partners ?? {});
  const partners = lenders.filter(([, lender]) => lender?.visible).map(([name]) => name);
  return {
    partners,
    hasOfferRefi: partners.length > 0,
    isCustomer: Boolean(eligibility?.isCustomer),
    isLoading,
    isError,
    isFetched,
  };
};

const HALF_A_MINUTE = 30_000;
const MOST_POLLS = 10;

/**
 * The proposal while its lender checks it. The app asks for it again every half minute, at most ten times. A request
 * that fails counts too, but doesn't end this.
 */
export const useRefiPooling = (tracing?: TracingOptions) => {
  const { phone = '' } = useUser().data.user;
  const queryKey = ['creditas', phone] as const;
  const [before] = useState(() => fetchesOf(queryClient.getQueryState(queryKey)));
  const isOver = (state: Parameters<typeof fetchesOf>[0]) => fetchesOf(state) - before >= MOST_POLLS;
  const isWaiting = (proposal?: RefiDTO | null) => !proposal || ['NOVO', 'PENDENTE'].includes(proposal.status);

  return useQuery({
    queryKey,
    queryFn: () => fetchLoan(phone, tracing),
    enabled: Boolean(phone),
    refetchInterval: ({ state }) => isWaiting(state.data) && !isOver(state) && HALF_A_MINUTE,
  });
};

const fetchesOf = (state?: { dataUpdateCount: number; errorUpdateCount: number }) =>
  state ? state.dataUpdateCount + state.errorUpdateCount : 0;

/**
 * Loads the loan again when the person comes back to a screen that shows it. The loan may have changed, or the person may
 * have applied for it in another window or on another device. The cached eligibility doesn't know that.
 */
export const lookAgainAtLoan = () => {
  void renew(['openProposals']);
  const { phone } = store.getState().user.user;
  const queryKey = ['creditas', phone] as const;
  if (phone) void queryClient.prefetchQuery({ queryKey, queryFn: () => fetchLoan(phone), staleTime: TWO_MINUTES });
};

/**
 * Shows the proposal that a lender has just answered with. A request that is still running could bring the old one, so
 * it is cancelled.
 */
export const setUseRefi = (phone: string, proposal: RefiDTO) => {
  const queryKey = ['creditas', phone] as const;
  asNeeded(proposal, PROPOSAL);
  void queryClient.cancelQueries({ queryKey });
  changedLoan.note(phone, queryClient.getQueryData<RefiDTO | null>(queryKey) ?? undefined, proposal);
  queryClient.setQueryData(queryKey, proposal);
};

/** From now on, the person has a loan, so no lender offers another one, whatever the vehicle. */
export const withdrawLoanOffers = (phone: string) => {
  const queryKey = ['EligibilityRefi', phone] as const;
  const now: RefiEligibility = { isCustomer: true, partners: {} };
  for (const [, before] of queryClient.getQueriesData<RefiEligibility | null>({ queryKey })) {
    if (before) changedOffers.note(phone, before, now);
  }
  queryClient.setQueriesData({ queryKey }, now);
  void renew(queryKey);
};
