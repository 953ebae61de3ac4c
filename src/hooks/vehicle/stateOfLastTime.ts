import type { VehicleRecord } from '@/api/vehicle/vehicleRecord';
import { getMMKVInstance } from '@/platform/fastStore';

const KEY = 'vehicle.elsewhere';

/** Remembers the last vehicle from a state that the app doesn't serve. */
export const noteState = ({ id, uf, stateEnabled }: VehicleRecord) => {
  if (!stateEnabled) getMMKVInstance().set(KEY, `${id} ${uf}`);
  else if (stateOfLastTime(id)) getMMKVInstance().remove(KEY);
};

/**
 * The state of a vehicle that the app couldn't serve last time. Until the services answer, it counts. Otherwise Home would
 * begin with the situation and the debits that such a vehicle doesn't have.
 */
export const stateOfLastTime = (id: number | null | undefined) => {
  const [vehicle, uf = ''] = getMMKVInstance().getString(KEY)?.split(' ') ?? [];
  return Number(vehicle) === id ? { uf, stateEnabled: false } : undefined;
};
