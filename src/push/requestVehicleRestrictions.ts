import { renew } from '@/api/queryClient';
import type { TracingOptions } from '@/api/tracing/tracing';
import { vehicleApi } from '@/api/vehicle/vehicleApi';
import type { VehicleBlock } from '@/api/vehicle/vehicleRecord';
import { requestRestrictionsSuccess } from '@/store/blocks/blocks';
import type { Thunk } from '@/store/store';

import { appTopicHandler } from './appTopicHandler';
import { getTopicNameByTypeAndSubtype } from './topics';

type Request = {
  vehicleId: number;
  /** Asks again. The known blocks stay until there is an answer, even if the request fails. */
  isRepeated?: boolean;
  onSuccess?: () => void;
  tracingOptions?: TracingOptions;
};

/** Loads the blocks. If the answer has none, this returns `undefined`, and they come later in a push message. */
export const requestVehicleRestrictions =
  ({
    vehicleId,
    isRepeated,
    onSuccess,
    tracingOptions,
  }: Request): Thunk<Promise<{ blocks: VehicleBlock[] } | undefined>> =>
  async (dispatch, getState) => {
    const topic = getTopicNameByTypeAndSubtype('vehicle', 'restrictions', vehicleId);
    // A request for another vehicle takes over the topic. Then this answer is no longer needed.
    const isCurrent = () => appTopicHandler.isSubscribed(topic);
    const request = ++asked;
    const wasBlocked = getState().blocks.blocks.length > 0;
    const isInBackground = isRepeated && getState().blocks.isKnown;
    const fail = () => {
      // A request that hung may fail long after a later one was answered.
      if (!isInBackground && isCurrent() && request === asked) dispatch({ type: 'REQUEST_VEHICLE_RESTRICTIONS_ERROR' });
    };

    appTopicHandler.subscribeToTopic(topic);
    if (!isInBackground) dispatch({ type: 'REQUEST_VEHICLE_RESTRICTIONS' });
    try {
      const { blocks } = (await vehicleApi.fetchRestrictions(vehicleId, tracingOptions)).data.data;
      if (!blocks) {
        // If the message never comes, that is a failure like any other, and the person can try again.
        setTimeout(() => getState().blocks.isLoadingBlocks && fail(), LONGEST_WAIT);
        return undefined;
      }
      if (!isCurrent()) return undefined;
      dispatch(requestRestrictionsSuccess(blocks));
      // The services for sale depend on the vehicle's restrictions.
      if (blocks.length > 0 || wasBlocked) void renew(['use-tarvio-services']);
      onSuccess?.();
      return { blocks };
    } catch {
      fail();
      return undefined;
    }
  };

let asked = 0;

const LONGEST_WAIT = 45_000;
