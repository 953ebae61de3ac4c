import { queryClient } from '@/api/queryClient';

import type { MessageHandler } from './message';

export const handleOrderStatusMessage: MessageHandler = () => () =>
  void queryClient.invalidateQueries({ queryKey: ['orders'] });
