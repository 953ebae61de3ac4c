import type { OnboardingFormValues } from '@/components/signIn/onboardingForm';
import { useOpenHome } from '@/hooks/home/useOpenHome';
import { saveNewUser } from '@/hooks/signUp/saveNewUser';
import { setShowVehicleConfirmation } from '@/store/onboarding/onboarding';
import { store } from '@/store/store';
import { withinTime } from '@/utils/withinTime';

/** Data that aren't saved after this time are sent again later. */
const LONGEST_SAVE = 10_000;

/** Ends the sign-up and opens Home. */
export const useNameAndEmail = () => {
  const openHome = useOpenHome();

  return async ({ user: { name, email }, vehicle }: OnboardingFormValues) => {
    await withinTime(saveNewUser({ name, email, isLastStep: true }), LONGEST_SAVE).catch(() => false);
    store.dispatch(setShowVehicleConfirmation(vehicle.licensePlate !== ''));
    openHome();
  };
};
