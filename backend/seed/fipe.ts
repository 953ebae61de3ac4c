import type { VehicleSeed } from './vehicles.ts';

/** The price table's data for a plate. */
export type FipeSeed = {
  versions: { label: string; value: string; price: number }[];
  /** The app needn't ask for the year. */
  isYearKnown: boolean;
  /** 0 if the table doesn't know the vehicle. */
  vehicleType: number;
};

/** The possible versions of a vehicle. Without any, the vehicle isn't in the table. */
export type FipeVersions = { names?: string[]; isYearKnown?: boolean };

const TYPES: Record<string, number> = { AUTOMOVEL: 1, MOTOCICLETA: 2, CAMINHAO: 3 };

export const fipeOf = (
  { id, model, tipo }: VehicleSeed,
  { names, isYearKnown = true }: FipeVersions = {},
): FipeSeed => {
  const versions = (names ?? [model]).map((label, index) => ({
    label,
    value: `${String(id * 10 + index).padStart(6, '0')}-${index}`,
    price: (tipo === 'MOTOCICLETA' ? 14_800 : 42_300) + index * 3950 + (id % 7) * 1830,
  }));
  return { versions, isYearKnown, vehicleType: versions.length > 0 ? (TYPES[tipo] ?? 1) : 0 };
};
