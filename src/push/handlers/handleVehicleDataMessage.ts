import { sendEvent } from '@/analytics/analytics';
import type { ServiceError } from '@/api/debits/debits';
import { renew } from '@/api/queryClient';
import { VehicleRequestDataStatus } from '@/api/serviceEnums';
import type { VehicleAnswer } from '@/api/vehicle/vehicleRecord';
import { setDelayedMessageResponse } from '@/store/lateData/lateData';
import { maybeJSONParse, parseAnswer } from '@/utils/json';

import { isRecord, type MessageHandler } from './message';

/** The late answer to a look-up of a vehicle. The screens that wait for it take it from the store. */
export const handleVehicleDataMessage: MessageHandler =
  ({ identifier, messageData }) =>
  (dispatch) => {
    const status = messageData.status as keyof typeof VehicleRequestDataStatus;
    const vehicle = readVehicle(messageData.data);
    const error = readError(messageData.error);
    if (!Object.hasOwn(VehicleRequestDataStatus, status) || !(vehicle || error)) return;

    sendEvent('DADOS_BASICOS_RECEBIDOS', { PLACA: vehicle?.licensePlate, ERRO: error?.code });
    dispatch(setDelayedMessageResponse({ vehicleHasDelayedResponse: false }));
    dispatch({ type: 'SET_VEHICLE_ASYNC_MESSAGE', message: { identifier, status, data: { vehicle }, error } });
    if (status === 'ERROR' && error?.code === 'DOCUMENT_INCONSISTENCY') {
      void renew(['vehicle']);
    }
  };

const readVehicle = (text: string | undefined) => {
  const data = maybeJSONParse(text, parseAnswer);
  const vehicle = isRecord(data) ? data.vehicle : undefined;
  return isRecord(vehicle) && typeof vehicle.licensePlate === 'string' ? (vehicle as VehicleAnswer) : undefined;
};

const readError = (text: string | undefined) => {
  const error = maybeJSONParse(text, parseAnswer);
  return isRecord(error) ? (error as ServiceError) : null;
};
