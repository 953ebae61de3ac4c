import { renew } from '@/api/queryClient';

import type { MessageHandler } from './message';

export const handleOrderStatusMessage: MessageHandler = () => () => void renew(['orders']);
