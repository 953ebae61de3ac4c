import { type NavigationProp, useNavigation } from '@react-navigation/native';

import { sendEvent } from '@/analytics/analytics';
import type { OnboardingFormValues } from '@/components/signIn/onboardingForm';
import { useFetchVehicleMutation } from '@/hooks/vehicle/useFetchVehicleMutation';
import type { OnboardingStackParams } from '@/navigation/routes';

/** Looks up the plate again, with the vehicle's state. Home shows the result. */
export const useRequestVehicleUf = () => {
  const navigation = useNavigation<NavigationProp<OnboardingStackParams>>();
  const { mutate: fetchVehicle } = useFetchVehicleMutation();

  return async ({ vehicle: { licensePlate, uf } }: OnboardingFormValues) => {
    sendEvent('SELECIONOU_E_CONFIRMOU_UF', { UF: uf });
    fetchVehicle({
      plate: licensePlate,
      tracingOptions: { useCase: 'ONBOARDING_V2' },
      async: true,
      shouldValidateUf: true,
      requestedUf: uf,
    });
    navigation.navigate('NameAndEmail');
  };
};
