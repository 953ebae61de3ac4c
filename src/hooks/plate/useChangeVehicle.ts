import type { TracingOptions } from '@/api/tracing/tracing';

import { showSavedVehicle } from '../user/showSavedVehicle';
import { useFetchVehicleMutation } from '../vehicle/useFetchVehicleMutation';
import { useSavePlateMutation } from '../vehicle/useSavePlateMutation';

/** Which flow the look-ups and the saving say they belong to. */
export const CHANGE_OF_PLATE: TracingOptions = { useCase: 'CHANGE_PLATE' };

/**
 * Makes the vehicle under a plate the person's current one. Once that has ended well, every screen knows it, and what is
 * about the vehicle follows by itself: its debits, and with them the documents.
 */
export const useChangeVehicle = () => {
  const { mutateAsync: savePlate } = useSavePlateMutation();
  const { reset: forgetLookup } = useFetchVehicleMutation();

  return async (plate: string) => {
    await savePlate({ plate: plate.toUpperCase(), tracingOptions: CHANGE_OF_PLATE });
    await showSavedVehicle(CHANGE_OF_PLATE);
    // Home would go on telling how an earlier look-up failed.
    forgetLookup();
  };
};
