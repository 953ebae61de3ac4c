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

/** Home goes on waiting where the service takes longer. */
const LONGEST_LOOKUP = 15_000;

/** Leads on from the sign-in once the vehicle's look-up has ended, which may ask for its state. */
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
    // Who has gone back meanwhile isn't pulled along.
    if (!navigation.isFocused()) return;

    if (getSignUpStage() === 'named') {
      const useCase = store.getState().onboarding.selectedUseCase;
      welcomeBack({ shouldShowConfirmation: licensePlate !== '', useCase });
    } else {
      navigation.navigate(states.length > 0 ? 'RequestVehicleUf' : 'NameAndEmail');
    }
  };
};
