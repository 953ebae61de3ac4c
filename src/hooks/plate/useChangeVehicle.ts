import type { TracingOptions } from '@/api/tracing/tracing';

import { showSavedVehicle } from '../user/showSavedVehicle';
import { useFetchVehicleMutation } from '../vehicle/useFetchVehicleMutation';
import { useSavePlateMutation } from '../vehicle/useSavePlateMutation';

/** The name of this flow in its requests. */
export const CHANGE_OF_PLATE: TracingOptions = { useCase: 'CHANGE_PLATE' };

/**
 * Makes the vehicle of a plate the person's current one. After a success, every screen shows it, and its debits and
 * documents load by themselves.
 */
export const useChangeVehicle = () => {
  const { mutateAsync: savePlate } = useSavePlateMutation();
  const { reset: forgetLookup } = useFetchVehicleMutation();

  return async (plate: string) => {
    await savePlate({ plate: plate.toUpperCase(), tracingOptions: CHANGE_OF_PLATE });
    await showSavedVehicle(CHANGE_OF_PLATE);
    // Otherwise Home would still show that an earlier look-up failed.
    forgetLookup();
  };
};
