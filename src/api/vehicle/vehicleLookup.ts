import { HttpError, type HttpResponse } from '@/platform/http';

import type { ServiceError } from '../debits/debits';
import type { VehicleRequestDataErrorCode, VehicleRequestDataStatus } from '../serviceEnums';
import { type ConvertedVehicle, mapApiVehicleToAppVehicle, toVehicleRecord, type VehicleAnswer } from './vehicleRecord';

/** The status of a look-up. While it is processing, there is no vehicle yet. A push message brings it. */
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

/** Converts a refusal to an error. It gets the same status as a refusal that comes as an HTTP error. */
export const toLookupError = (path: string, answer: VehicleLookup) =>
  new HttpError(
    `A busca do veículo falhou: ${answer.error?.code}`,
    { method: 'GET', path },
    { status: STATUSES[answer.error?.code ?? ''] ?? 500, data: answer },
  );

/**
 * Reads the vehicle with its new plate from a refusal. The service refuses a plate that was converted to the Mercosul form.
 */
export const readConvertedVehicle = (error: unknown) => {
  const response = error instanceof HttpError ? error.response : undefined;
  if (response?.status !== 410) return undefined;
  const { data } = (response as HttpResponse<{ data?: Partial<ConvertedVehicle> & { vehicle?: VehicleAnswer } }>).data;
  if (data?.vehicle) return toVehicleRecord(data.vehicle);
  return data?.placa ? mapApiVehicleToAppVehicle(data as ConvertedVehicle) : undefined;
};
