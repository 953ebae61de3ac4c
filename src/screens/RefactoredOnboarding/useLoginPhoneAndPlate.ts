import { type NavigationProp, useNavigation } from '@react-navigation/native';

import { readAskedStates } from '@/api/vehicle/askedStates';
import type { OnboardingFormValues } from '@/components/signIn/onboardingForm';
import { getTestABConfig } from '@/config/testAB';
import { useStartWithPlate } from '@/hooks/signIn/useStartWithPlate';
import { useWelcomeBack } from '@/hooks/signIn/useWelcomeBack';
import { getSignUpStage } from '@/hooks/signUp/getSignUpStage';
import type { OnboardingStackParams } from '@/navigation/routes';
import { store } from '@/store/store';
import { withinTime } from '@/utils/withinTime';

/** If the service takes longer, Home continues to wait. */
const LONGEST_LOOKUP = 15_000;

/** Opens the next step after the vehicle's look-up has ended. The look-up may ask for the vehicle's state. */
export const useLoginPhoneAndPlate = () => {
  const navigation = useNavigation<NavigationProp<OnboardingStackParams>>();
  const startWithPlate = useStartWithPlate();
  const welcomeBack = useWelcomeBack();

  return async ({ vehicle: { licensePlate } }: OnboardingFormValues) => {
    const shouldValidateUf = getTestABConfig().testABRequestVehicleUfOnboarding === 'test';
    const states = await withinTime(startWithPlate(licensePlate, shouldValidateUf), LONGEST_LOOKUP).then(
      () => [],
      readAskedStates,
    );
    // If the person has gone back meanwhile, the next step must not open.
    if (!navigation.isFocused()) return;

    if (getSignUpStage() === 'named') {
      const useCase = store.getState().onboarding.selectedUseCase;
      welcomeBack({ shouldShowConfirmation: licensePlate !== '', useCase });
    } else {
      navigation.navigate(states.length > 0 ? 'RequestVehicleUf' : 'NameAndEmail');
    }
  };
};
