import { HttpError, type HttpResponse } from '@/platform/http';

import type { ServiceError } from '../debits/debits';
import type { VehicleRequestDataErrorCode, VehicleRequestDataStatus } from '../serviceEnums';
import { type ConvertedVehicle, mapApiVehicleToAppVehicle, toVehicleRecord, type VehicleAnswer } from './vehicleRecord';

/** Where a look-up stands. While it is processing there is no vehicle yet: a push message brings it. */
export type VehicleLookup = {
  status: keyof typeof VehicleRequestDataStatus;
  data?: { vehicle?: VehicleAnswer };
  error?: ServiceError | null;
};

const STATUSES: Partial<Record<string, number>> = {
  STATE_NOT_ALLOWED: 404,
  MERCOSUL: 410,
  REQUEST_UF: 412,
  NOT_FOUND_INFORM_RENAVAM: 303,
  FORBIDDEN: 403,
} satisfies { [Code in keyof typeof VehicleRequestDataErrorCode]?: number };

/** A refusal as an error, with the status that the same refusal has where the whole answer is one. */
export const toLookupError = (path: string, answer: VehicleLookup) =>
  new HttpError(
    `A busca do veículo falhou: ${answer.error?.code}`,
    { method: 'GET', path },
    { status: STATUSES[answer.error?.code ?? ''] ?? 500, data: answer },
  );

/** The vehicle under its new plate, from the refusal of a plate that was converted to the Mercosul form. */
export const readConvertedVehicle = (error: unknown) => {
  const response = error instanceof HttpError ? error.response : undefined;
  if (response?.status !== 410) return undefined;
  const { data } = (response as HttpResponse<{ data?: Partial<ConvertedVehicle> & { vehicle?: VehicleAnswer } }>).data;
  if (data?.vehicle) return toVehicleRecord(data.vehicle);
  return data?.placa ? mapApiVehicleToAppVehicle(data as ConvertedVehicle) : undefined;
};
