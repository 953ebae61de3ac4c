import { useEffect, useRef } from 'react';

import { queryClient } from '@/api/queryClient';
import { pushMessaging } from '@/platform/pushMessaging';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setDelayedMessageResponse } from '@/store/lateData/lateData';

import { appTopicHandler } from './appTopicHandler';
import { handlePushMessage } from './handlePushMessage';
import { lookForMissed } from './lookForMissed';
import { getTopicNameByTypeAndSubtype } from './topics';

/** Lets push messages into the app. Wherever there is server data one of these stands, and draws nothing. */
export const AppMessagesHandler = () => {
  const dispatch = useAppDispatch();
  const phone = useAppSelector(({ user }) => user.user.phone);
  const vehicleId = useAppSelector(({ user }) => user.user.lastVehicleId);
  const lastVehicleId = useRef(vehicleId);

  useEffect(() => pushMessaging.onMessage(handlePushMessage, lookForMissed), []);

  useEffect(() => {
    if (!phone) return;
    appTopicHandler.subscribeToTopic(getTopicNameByTypeAndSubtype('order', 'status', phone));
    appTopicHandler.subscribeToTopic(getTopicNameByTypeAndSubtype('notification', 'user', phone));
  }, [phone]);

  useEffect(() => {
    if (lastVehicleId.current === vehicleId) return;
    // Its blocks and topics go to the next one. When it comes back, fetching it anew brings them along.
    queryClient.removeQueries({ queryKey: ['vehicle', lastVehicleId.current] });
    lastVehicleId.current = vehicleId;
    // What was late of one vehicle says nothing of the next.
    dispatch(setDelayedMessageResponse({ debitsHasDelayedResponse: false, restrictionsHasDelayedResponse: false }));
  }, [dispatch, vehicleId]);

  return null;
};
