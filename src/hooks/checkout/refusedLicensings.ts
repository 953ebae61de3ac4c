import { personState, usePersonState } from '@/platform/personState';

/** The ids of vehicles whose licensing couldn't be ordered because of blocks. */
const refused = personState<number[]>(() => []);

/** This stays after the checkout is closed. From then on, only the vehicle's own blocks count. */
export const refuseLicensing = (vehicleId: number) => refused.set([...refused.get(), vehicleId]);

export const useWasLicensingRefused = (vehicleId: number) => usePersonState(refused).includes(vehicleId);
