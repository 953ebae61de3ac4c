import { sendEventAndBraze } from '@/analytics/analytics';
import { readConvertedVehicle } from '@/api/vehicle/vehicleLookup';
import type { VehicleRecord } from '@/api/vehicle/vehicleRecord';
import { httpStatus } from '@/platform/http';

import { getPlateRefusal, plateConverted, type PlateRefusal, readServiceWords } from '../vehicle/plateRefusal';

export type ChangePlateRefusal = PlateRefusal & {
  status?: number;
  /** The plate as the person typed it. */
  plate?: string;
  button: string;
  canCancel: boolean;
  /** The vehicle with its new plate, if the person typed its old plate. */
  converted?: VehicleRecord;
};

const BUTTONS: Partial<Record<number, string>> = { 303: 'Informar Renavam', 403: 'Ok, Entendi', 410: 'Valeu, Tarvio!' };

/** Explains why the vehicle of a plate can't be used, and what the person can do. */
export const readChangePlateRefusal = (error: unknown, plate: string): ChangePlateRefusal => {
  const status = httpStatus(error);
  const converted = readConvertedVehicle(error);
  if (status === 403) tellLimited(plate);
  return {
    ...(status === 410 ? sayConverted(error, converted) : getPlateRefusal(error)),
    status,
    plate: status === 403 ? undefined : plate,
    button: BUTTONS[status ?? 0] ?? 'Tentar novamente',
    canCancel: status !== 403 && status !== 410,
    converted,
  };
};

/** The text always names the new plate, even if the service sends its own text. */
const sayConverted = (error: unknown, converted?: VehicleRecord): PlateRefusal => {
  const own = plateConverted(converted?.licensePlate ?? '');
  return { title: readServiceWords(error)?.title ?? own.title, text: own.text };
};

const tellLimited = (plate: string) => {
  sendEventAndBraze('TROCA_DE_PLACA_LIMITADA', { PLACA: plate });
};
