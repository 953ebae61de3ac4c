import { useQuery } from '@tanstack/react-query';

import { fetchOpenProposals, type SentProposal } from '@/api/openProposals';
import { queryClient, type QueryName, renew } from '@/api/queryClient';

import { LOAN } from '../loans/listedLoan';

/** While a proposal may still turn up, its partner is asked again after so long. */
export const BETWEEN_LOOKS = 5000;

/**
 * What the person has sent to partners who haven't answered yet, from another window or before a reload, too: all of it, or what
 * is of a kind.
 */
export const useOpenProposals = (kind: typeof LOAN | 'insurance' | '' = '') => {
  const { data = [] } = useQuery({
    queryKey: ['openProposals'],
    queryFn: fetchThem,
    staleTime: 0,
    refetchInterval: ({ state }) => Boolean(state.data?.length) && BETWEEN_LOOKS,
  });
  return data.filter(({ scope }) => scope.startsWith(kind));
};

const fetchThem = async () => {
  const former = queryClient.getQueryData<SentProposal[]>(['openProposals']) ?? [];
  const open = await fetchOpenProposals();
  // Another window may have heard what became of it.
  const settled = former.filter(({ id }) => !open.some((one) => one.id === id));
  for (const { scope } of settled) for (const name of SHOWN_BY[scope === LOAN ? LOAN : 'insurance']) void renew([name]);
  return open;
};

/** What tells of a proposal once it was made, and offers another where it wasn't. */
const SHOWN_BY = {
  [LOAN]: ['EligibilityRefi', 'creditas'],
  insurance: ['EligibilityInsurance', 'getAllInsurancesSuhai'],
} satisfies Record<string, QueryName[]>;
