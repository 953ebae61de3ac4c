import { toLookupError } from '@/api/vehicle/vehicleLookup';
import { toVehicleRecord, type VehicleRecord } from '@/api/vehicle/vehicleRecord';
import { appTopicHandler } from '@/push/appTopicHandler';
import { getTopicNameByTypeAndSubtype } from '@/push/topics';
import { resetVehicleAsyncMessage } from '@/store/lateData/lateData';
import { store } from '@/store/store';

const LONGEST_WAIT = 45_000;

/** Nobody knows what became of the look-up: the vehicle may still come. */
export class VehicleIsLate extends Error {}

/**
 * The vehicle that a look-up answers late, by push message. What comes about another plate is somebody else's. It fails
 * where the service refuses the plate, and where nothing comes in time.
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
    // It may have come before anybody waited.
    take();
  });
};
