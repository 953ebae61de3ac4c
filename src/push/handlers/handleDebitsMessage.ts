import { queryClient } from '@/api/queryClient';
import { setDelayedMessageResponse } from '@/store/lateData/lateData';

import { appTopicHandler } from '../appTopicHandler';
import type { MessageHandler } from './message';

/** Says whether the vehicle's debits are ready, or still being computed. */
export const handleDebitsMessage: MessageHandler =
  ({ messageData }) =>
  (dispatch) => {
    const isReady = messageData.ready === 'true';
    if (isReady) {
      appTopicHandler.unsubscribeByTypeAndSubtype('vehicle', 'debits');
      void queryClient.invalidateQueries({ queryKey: ['vehicleDebits'] });
      void queryClient.invalidateQueries({ queryKey: ['vehicleLicensingInfos'] });
    }
    dispatch(setDelayedMessageResponse({ debitsHasDelayedResponse: !isReady }));
  };
