import type { ReactNode } from 'react';

import { ServerRecords } from '@/hooks/ServerRecords';
import { AppMessagesHandler } from '@/push/AppMessagesHandler';

/**
 * Gives a screen the server's data. This code loads with the first screen that shows such data, not with the first bundle.
 */
export const ServerData = ({ children }: { children: ReactNode }) => (
  <ServerRecords>
    {children}
    <AppMessagesHandler />
  </ServerRecords>
);
