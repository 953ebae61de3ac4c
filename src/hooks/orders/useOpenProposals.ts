import { useQuery } from '@tanstack/react-query';

import { LOAN } from '@/api/loans/listedLoan';
import { fetchUntoldProposals, isOnItsWay, type SentProposal } from '@/api/openProposals';
import { queryClient, type QueryName, renew } from '@/api/queryClient';

/** While a proposal may still turn up, its partner is asked again after so long. */
export const BETWEEN_LOOKS = 5000;

/** Until a partner that can't be asked says that the proposal never arrived. */
const BETWEEN_LATE_LOOKS = 30_000;

export const pauseBeforeLook = (open: SentProposal[]) =>
  open.length > 0 && (open.some(isOnItsWay) ? BETWEEN_LOOKS : BETWEEN_LATE_LOOKS);

/** What became of the person's proposals, where they haven't heard it yet: sent from another window or before a reload, too. */
export const useUntoldProposals = () => {
  const { data = [] } = useQuery({
    queryKey: ['openProposals'],
    queryFn: fetchThem,
    staleTime: 0,
    refetchInterval: ({ state }) => pauseBeforeLook(state.data?.filter(isOpen) ?? []),
  });
  return data;
};

/** Those that nobody has confirmed yet: all of them, or what is of a kind. */
export const useOpenProposals = (kind: typeof LOAN | 'insurance' | '' = '') =>
  useUntoldProposals().filter((one) => isOpen(one) && one.scope.startsWith(kind));

const isOpen = ({ isLost }: SentProposal) => !isLost;

const fetchThem = async () => {
  const former = queryClient.getQueryData<SentProposal[]>(['openProposals'])?.filter(isOpen) ?? [];
  const untold = await fetchUntoldProposals();
  // Another window may have heard what became of it.
  const settled = former.filter(({ id }) => !untold.some((one) => one.id === id && isOpen(one)));
  for (const { scope } of settled) for (const name of SHOWN_BY[scope === LOAN ? LOAN : 'insurance']) void renew([name]);
  return untold;
};

/** What tells of a proposal once it was made, and offers another where it wasn't. */
const SHOWN_BY = {
  [LOAN]: ['EligibilityRefi', 'creditas'],
  insurance: ['EligibilityInsurance', 'getAllInsurancesSuhai'],
} satisfies Record<string, QueryName[]>;
