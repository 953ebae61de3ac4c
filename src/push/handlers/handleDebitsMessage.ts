import { renew } from '@/api/queryClient';
import { setDelayedMessageResponse } from '@/store/lateData/lateData';

import { appTopicHandler } from '../appTopicHandler';
import type { MessageHandler } from './message';

/** Says whether the vehicle's debits are ready, or still being computed. */
export const handleDebitsMessage: MessageHandler =
  ({ messageData }) =>
  (dispatch) => {
    if (messageData.ready !== 'true') {
      dispatch(setDelayedMessageResponse({ debitsHasDelayedResponse: true }));
      return;
    }
    // They are late until they have been fetched, which says so itself.
    appTopicHandler.unsubscribeByTypeAndSubtype('vehicle', 'debits');
    void renew(['vehicleDebits']);
    void renew(['vehicleLicensingInfos']);
  };
