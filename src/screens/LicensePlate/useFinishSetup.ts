/*
 * Provides the ways out of the plate step: recording a saved plate, opening Home, or skipping.
 * Recording and opening are separate, because the screen may show a converted plate in between.
 * Both finish and skip pass through save, which starts the requests and returns at once.
 */
import { logEvent, sendEventAndBraze, sendEventFirebase, setUserProperties } from '@/analytics/analytics';
import type { UserRecord } from '@/api/user/userRecord';
import { useOpenHome } from '@/hooks/home/useOpenHome';
import { performSignup } from '@/store/onboarding/performSignup';
import { store } from '@/store/store';
import { updateUser } from '@/store/user/actions';

type Setup = { isSigningUp: boolean; useCase: string };

/** Ends the sign-up, or only a change of plate. The person doesn't wait for the services here. */
export const useFinishSetup = ({ isSigningUp, useCase }: Setup) => {
  const openHome = useOpenHome();
  // Shared with the plate's registration, so that all requests of one flow carry the same use
  // case.
  const tracing = { useCase: isSigningUp ? 'ONBOARDING' : 'FIRST_PLATE' } as const;

  const save = (fields: UserRecord) => {
    // Only new people certainly have no licence in the app.
    if (isSigningUp) fields.withoutCnh = true;
    // A failed update is ignored, because the person has already moved on. Without the catch it
    // would be an unhandled rejection.
    store.dispatch(updateUser(fields, tracing)).catch(() => undefined);
    if (isSigningUp) void performSignup(tracing);
  };

  return {
    tracing,

    finish: () => {
      save({ withoutCar: false });
      sendEventFirebase('app_setup_completedSetup');
      logEvent('COMPLETOU_SETUP');
      sendEventFirebase('app_setup_completedSetup_vehicle');
      logEvent('COMPLETOU_SETUP_VEHICLE');
    },

    // A sign-up passes its use case on and asks for the confirmation. A change of plate passes on
    // only DEBITOS; any other use case becomes null.
    showVehicle: () =>
      openHome(
        isSigningUp
          ? { cameFromOnboard: true, useCase, shouldShowConfirmation: true }
          : {
              useCase: useCase === 'DEBITOS' ? useCase : null,
              shouldShowConfirmation: false,
              skippedLicensePlate: true,
            },
      ),

    skip: () => {
      // Read from the store at the moment of the press. Someone who skips may already have a
      // vehicle, and then must not be marked as being without one.
      const hasCar = Boolean(store.getState().user.user.lastVehicleId);
      sendEventAndBraze('PULOU_A_PLACA');
      sendEventFirebase('app_onboarding_click', { identifier: 'pulouAPlaca', target: 'button' });
      setUserProperties({ CADASTROU_VEICULO: hasCar });
      save({ withoutCar: !hasCar });
      openHome({ cameFromOnboard: true, useCase, shouldShowConfirmation: false, skippedLicensePlate: true });
    },
  };
};
