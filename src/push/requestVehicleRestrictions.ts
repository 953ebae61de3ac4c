import { justDone } from '@/api/justDone';
import { renew } from '@/api/queryClient';
import type { TracingOptions } from '@/api/tracing/tracing';
import { isVehicleNew } from '@/api/user/changedUser';
import { vehicleApi } from '@/api/vehicle/vehicleApi';
import type { VehicleBlock } from '@/api/vehicle/vehicleRecord';
import { httpStatus } from '@/platform/http';
import { requestRestrictionsSuccess } from '@/store/blocks/blocks';
import { store, type Thunk } from '@/store/store';

import { appTopicHandler } from './appTopicHandler';
import { getTopicNameByTypeAndSubtype } from './topics';

const known = justDone<VehicleBlock[]>(
  'blocks',
  (blocks) => blocks.length > 0,
  () => {
    const { lastVehicleId } = store.getState().user.user;
    if (lastVehicleId) void store.dispatch(requestVehicleRestrictions({ vehicleId: lastVehicleId, isRepeated: true }));
  },
);

/** Notes that a payment was refused because of a block. The list of blocks may name it only some seconds later. */
export const noteBlock = (vehicleId: number) => known.note(vehicleId, [], [UNNAMED]);

const UNNAMED: VehicleBlock = {
  type: 'UNNAMED',
  title: 'Bloqueio',
  description: 'O Detran registrou um bloqueio no seu veículo. Os detalhes aparecem aqui em instantes.',
};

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
      const { blocks: listed } = (await vehicleApi.fetchRestrictions(vehicleId, tracingOptions)).data.data;
      if (!listed) {
        // If the message never comes, that is a failure like any other, and the person can try again.
        setTimeout(() => getState().blocks.isLoadingBlocks && fail(), LONGEST_WAIT);
        return undefined;
      }
      if (!isCurrent()) return undefined;
      const blocks = known.read(String(vehicleId), listed) ?? [];
      dispatch(requestRestrictionsSuccess(blocks));
      // The services for sale depend on the vehicle's restrictions.
      if (blocks.length > 0 || wasBlocked) void renew(['use-tarvio-services']);
      onSuccess?.();
      return { blocks };
    } catch (error) {
      const lookAgain = () => isCurrent() && dispatch(requestVehicleRestrictions({ vehicleId, isRepeated: true }));
      // The service may only not know the vehicle yet.
      if (httpStatus(error) === 404 && isVehicleNew()) setTimeout(lookAgain, BETWEEN_LOOKS);
      else fail();
      return undefined;
    }
  };

let asked = 0;

const LONGEST_WAIT = 45_000;
const BETWEEN_LOOKS = 3000;
