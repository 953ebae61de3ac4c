import { renew } from '@/api/queryClient';

import { appTopicHandler } from '../appTopicHandler';
import type { MessageHandler } from './message';

/** There is a new communication for the person. Asking for it subscribes the topic again. */
export const handleUserCommunications: MessageHandler = () => () => {
  appTopicHandler.unsubscribeByTypeAndSubtype('communication', 'user');
  void renew(['useCommunications']);
};
