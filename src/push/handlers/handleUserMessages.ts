import { renew } from '@/api/queryClient';

import { appTopicHandler } from '../appTopicHandler';
import type { MessageHandler } from './message';

/** There is news among the person's notices. Asking for their number subscribes the topic again. */
export const handleUserMessages: MessageHandler = () => () => {
  appTopicHandler.unsubscribeByTypeAndSubtype('notification', 'user');
  void renew(['userNotifications']);
  void renew(['userNotificationsCount']);
};
