import { useQuery } from '@tanstack/react-query';

import { LOAN } from '@/api/loans/listedLoan';
import { fetchUntoldProposals, isOnItsWay, type SentProposal } from '@/api/openProposals';
import { queryClient, type QueryName, renew } from '@/api/queryClient';

/** The pause before the app asks the partner again, while a proposal may still appear. */
export const BETWEEN_LOOKS = 5000;

/**
 * The longer pause if a partner couldn't be reached. It lasts until the partner confirms that the proposal never arrived.
 */
const BETWEEN_LATE_LOOKS = 30_000;

export const pauseBeforeLook = (open: SentProposal[]) =>
  open.length > 0 && (open.some(isOnItsWay) ? BETWEEN_LOOKS : BETWEEN_LATE_LOOKS);

/** The person's proposals whose result they don't know yet. They may come from another window, or from before a reload. */
export const useUntoldProposals = () => {
  const { data = [] } = useQuery({
    queryKey: ['openProposals'],
    queryFn: fetchThem,
    staleTime: 0,
    refetchInterval: ({ state }) => pauseBeforeLook(state.data?.filter(isOpen) ?? []),
  });
  return data;
};

/** The proposals without a confirmation, all of them or those of one kind. */
export const useOpenProposals = (kind: typeof LOAN | 'insurance' | '' = '') =>
  useUntoldProposals().filter((one) => isOpen(one) && one.scope.startsWith(kind));

const isOpen = ({ isLost }: SentProposal) => !isLost;

const fetchThem = async () => {
  const former = queryClient.getQueryData<SentProposal[]>(['openProposals'])?.filter(isOpen) ?? [];
  const untold = await fetchUntoldProposals();
  // Another window may already know the result.
  const settled = former.filter(({ id }) => !untold.some((one) => one.id === id && isOpen(one)));
  for (const { scope } of settled) for (const name of SHOWN_BY[scope === LOAN ? LOAN : 'insurance']) void renew([name]);
  return untold;
};

/** The queries that change with a proposal: they show it if it was made, or a new offer if it wasn't. */
const SHOWN_BY = {
  [LOAN]: ['EligibilityRefi', 'creditas'],
  insurance: ['EligibilityInsurance', 'getAllInsurancesSuhai'],
} satisfies Record<string, QueryName[]>;
