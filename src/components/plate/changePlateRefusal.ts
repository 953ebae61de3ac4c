import { sendEventAndBraze } from '@/analytics/analytics';
import { readConvertedVehicle } from '@/api/vehicle/vehicleLookup';
import type { VehicleRecord } from '@/api/vehicle/vehicleRecord';
import { httpStatus } from '@/platform/http';

import { getPlateRefusal, plateConverted, type PlateRefusal, readServiceWords } from '../vehicle/plateRefusal';

export type ChangePlateRefusal = PlateRefusal & {
  status?: number;
  /** As it was typed. */
  plate?: string;
  button: string;
  canCancel: boolean;
  /** The vehicle under its new plate, where the typed one is an older form. */
  converted?: VehicleRecord;
};

const BUTTONS: Partial<Record<number, string>> = { 303: 'Informar Renavam', 403: 'Ok, Entendi', 410: 'Valeu, Tarvio!' };

/** Why the vehicle under a plate can't be had, and what there is to do about it. */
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

/** The new plate is told whatever the service says. */
const sayConverted = (error: unknown, converted?: VehicleRecord): PlateRefusal => {
  const own = plateConverted(converted?.licensePlate ?? '');
  return { title: readServiceWords(error)?.title ?? own.title, text: own.text };
};

const tellLimited = (plate: string) => {
  sendEventAndBraze('TROCA_DE_PLACA_LIMITADA', { PLACA: plate });
};
