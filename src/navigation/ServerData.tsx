import { QueryClientProvider } from '@tanstack/react-query';
import type { ReactNode } from 'react';

import { queryClient } from '@/api/queryClient';
import { AppMessagesHandler } from '@/push/AppMessagesHandler';

/** Gives a screen the query cache. It comes with the first screen that shows server data, not with the first bundle. */
export const ServerData = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>
    {children}
    <AppMessagesHandler />
  </QueryClientProvider>
);
