import { sendEventFirebase } from '@/analytics/analytics';
import { getTestABConfig } from '@/config/testAB';

import { tellPlateAdded } from '../signUp/tellPlateAdded';
import { useFetchVehicleMutation } from '../vehicle/useFetchVehicleMutation';

/** Looks up the plate if the person typed one at the sign-in. Home shows the result. */
export const useStartWithPlate = () => {
  const { mutateAsync: fetchVehicle, reset } = useFetchVehicleMutation();

  return async (plate: string, shouldValidateUf?: boolean) => {
    if (!plate) {
      // If the person has removed the plate again, Home must not show its look-up.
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
