import { useQuery } from '@tanstack/react-query';

import { LOAN } from '@/api/loans/listedLoan';
import { fetchUntoldProposals, isAwaited, type SentProposal, sentProposals } from '@/api/openProposals';
import { queryClient, type QueryName, renew } from '@/api/queryClient';

/** The pause before the app looks again for something that may appear soon. */
export const BETWEEN_LOOKS = 5000;

/**
 * The longer pause if it counts as lost, or if nobody could be reached. A service may still list it, and what the person
 * reads about it has to stay true.
 */
const BETWEEN_LATE_LOOKS = 30_000;

/** The pause before the app looks again. If there is nothing to look for, it doesn't. */
export const pauseBeforeLook = <One>(untold: One[], isSoon: (one: One) => boolean) =>
  untold.length > 0 && (untold.some(isSoon) ? BETWEEN_LOOKS : BETWEEN_LATE_LOOKS);

type Kind = typeof LOAN | 'insurance' | '';

/**
 * The person's proposals that no list shows, all of them or those of one kind. They may come from another window, or from
 * before a reload.
 */
export const useUntoldProposals = (kind: Kind = '') => {
  const { data = [] } = useQuery({
    queryKey: ['openProposals'],
    queryFn: fetchThem,
    staleTime: 0,
    refetchInterval: ({ state }) => pauseBeforeLook(state.data ?? [], isAwaited),
  });
  return data.filter(({ scope }) => scope.startsWith(kind));
};

/** The same without those that never arrived. */
export const useOpenProposals = (kind?: Kind) => useUntoldProposals(kind).filter(({ isLost }) => !isLost);

/** Called after the person has answered that this one never arrived. */
export const forgetLostProposal = ({ id }: SentProposal) => {
  sentProposals.drop(id);
  void renew(['openProposals']);
};

const fetchThem = async () => {
  const former = queryClient.getQueryData<SentProposal[]>(['openProposals']) ?? [];
  const untold = await fetchUntoldProposals();
  // Another window may already know the result.
  const settled = former.filter((one) => !untold.some(({ id, isLost }) => id === one.id && isLost === one.isLost));
  for (const { scope } of settled) for (const name of SHOWN_BY[scope === LOAN ? LOAN : 'insurance']) void renew([name]);
  return untold;
};

/** The queries that change with a proposal: they show it if it was made, or a new offer if it wasn't. */
const SHOWN_BY = {
  [LOAN]: ['EligibilityRefi', 'creditas'],
  insurance: ['EligibilityInsurance', 'getAllInsurancesSuhai'],
} satisfies Record<string, QueryName[]>;
