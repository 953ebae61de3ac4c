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
  /** Looks once more: what is known holds until there is news, also where the look fails. */
  isRepeated?: boolean;
  onSuccess?: () => void;
  tracingOptions?: TracingOptions;
};

/** Fills the blocks. An answer without them gives nothing: they come later, in a push message. */
export const requestVehicleRestrictions =
  ({
    vehicleId,
    isRepeated,
    onSuccess,
    tracingOptions,
  }: Request): Thunk<Promise<{ blocks: VehicleBlock[] } | undefined>> =>
  async (dispatch, getState) => {
    const topic = getTopicNameByTypeAndSubtype('vehicle', 'restrictions', vehicleId);
    // Another vehicle's request takes the topic over, and this one's answer is of no use any more.
    const isCurrent = () => appTopicHandler.isSubscribed(topic);
    const request = ++asked;
    const wasBlocked = getState().blocks.blocks.length > 0;
    const isInBackground = isRepeated && getState().blocks.isKnown;
    const fail = () => {
      // One that hung fails long after a later one has answered.
      if (!isInBackground && isCurrent() && request === asked) dispatch({ type: 'REQUEST_VEHICLE_RESTRICTIONS_ERROR' });
    };

    appTopicHandler.subscribeToTopic(topic);
    if (!isInBackground) dispatch({ type: 'REQUEST_VEHICLE_RESTRICTIONS' });
    try {
      const { blocks } = (await vehicleApi.fetchRestrictions(vehicleId, tracingOptions)).data.data;
      if (!blocks) {
        // A message that never comes is a failure like any other: the person can try again.
        setTimeout(() => getState().blocks.isLoadingBlocks && fail(), LONGEST_WAIT);
        return undefined;
      }
      if (!isCurrent()) return undefined;
      dispatch(requestRestrictionsSuccess(blocks));
      // What is sold for the vehicle depends on them.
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
