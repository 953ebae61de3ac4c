import { personState, usePersonState } from '@/platform/personState';

/** The vehicles whose licensing blocks have kept from being ordered, by their ids. */
const refused = personState<number[]>(() => []);

/** It stays so when the checkout is closed: from now on only the vehicle's own blocks count. */
export const refuseLicensing = (vehicleId: number) => refused.set([...refused.get(), vehicleId]);

export const useWasLicensingRefused = (vehicleId: number) => usePersonState(refused).includes(vehicleId);
