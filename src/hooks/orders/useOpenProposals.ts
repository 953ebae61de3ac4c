import { useQuery } from '@tanstack/react-query';

import { fetchOpenProposals } from '@/api/openProposals';

/** While a proposal may still turn up, its partner is asked again after so long. */
export const BETWEEN_LOOKS = 5000;

/**
 * What the person has sent to partners who haven't answered yet, from another window or before a reload, too: all of it, or what
 * is of a kind.
 */
export const useOpenProposals = (kind: 'loan' | 'insurance' | '' = '') => {
  const { data = [] } = useQuery({
    queryKey: ['openProposals'],
    queryFn: fetchOpenProposals,
    staleTime: 0,
    refetchInterval: ({ state }) => Boolean(state.data?.length) && BETWEEN_LOOKS,
  });
  return data.filter(({ scope }) => scope.startsWith(kind));
};
