import { sendEventFirebase } from '@/analytics/analytics';
import { getTestABConfig } from '@/config/testAB';

import { tellPlateAdded } from '../signUp/tellPlateAdded';
import { useFetchVehicleMutation } from '../vehicle/useFetchVehicleMutation';

/** Looks up the plate that somebody gave when they signed in, if they did. Home tells how it went. */
export const useStartWithPlate = () => {
  const { mutateAsync: fetchVehicle, reset } = useFetchVehicleMutation();

  return async (plate: string, shouldValidateUf?: boolean) => {
    if (!plate) {
      // Of a plate that was taken out again Home has nothing to tell.
      reset();
      return sendEventFirebase('app_setup_completedSetup_skip', { use_case: 'placa' });
    }
    tellPlateAdded(plate, 'Onboarding');
    await fetchVehicle({
      plate,
      tracingOptions: { useCase: 'ONBOARDING_V2' },
      async: getTestABConfig().asyncVehicleBasicDataOnboarding,
      shouldValidateUf,
    });
  };
};
