import { toLookupError } from '@/api/vehicle/vehicleLookup';
import { toVehicleRecord, type VehicleRecord } from '@/api/vehicle/vehicleRecord';
import { appTopicHandler } from '@/push/appTopicHandler';
import { getTopicNameByTypeAndSubtype } from '@/push/topics';
import { resetVehicleAsyncMessage } from '@/store/lateData/lateData';
import { store } from '@/store/store';

const LONGEST_WAIT = 45_000;

/** The result of the look-up is unknown. The vehicle may still come. */
export class VehicleIsLate extends Error {}

/**
 * Waits for a vehicle that the look-up sends late, by push message. Messages about other plates are ignored. It fails if
 * the service refuses the plate, or if nothing comes in time.
 */
export const waitForVehicle = (plate: string, longestWait = LONGEST_WAIT) => {
  const topic = getTopicNameByTypeAndSubtype('vehicle', 'data', plate);

  return new Promise<VehicleRecord>((resolve, reject) => {
    const end = () => {
      stopListening();
      clearTimeout(timer);
      appTopicHandler.unsubscribeByTopic(topic);
    };
    const timer = setTimeout(() => {
      end();
      reject(new VehicleIsLate('O veículo não chegou a tempo'));
    }, longestWait);
    const take = () => {
      const answer = store.getState().lateData.vehicleAsyncData;
      if (answer?.identifier !== plate || answer.status === 'PROCESSING') return;
      end();
      store.dispatch(resetVehicleAsyncMessage());
      if (answer.data.vehicle && answer.status === 'SUCCESS') resolve(toVehicleRecord(answer.data.vehicle));
      else reject(toLookupError(topic, answer));
    };
    const stopListening = store.subscribe(take);
    // The message may have arrived before this function was called.
    take();
  });
};
