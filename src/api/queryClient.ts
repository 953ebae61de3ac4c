import { QueryClient } from '@tanstack/react-query';

import { whenUserLeaves } from './auth/userData';

const TEN_MINUTES = 600_000;

/** Server data stays as it is until somebody invalidates it; whoever asked for it deals with a failure. */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: { staleTime: Infinity, retry: false, gcTime: TEN_MINUTES, refetchOnWindowFocus: false },
  },
});

whenUserLeaves(() => queryClient.clear());
