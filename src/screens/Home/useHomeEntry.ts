import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import type { TabParams } from '@/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setShowVehicleConfirmation } from '@/store/onboarding/onboarding';

/** How somebody came to Home. */
export const useHomeEntry = () => {
  const dispatch = useAppDispatch();
  const { params } = useRoute<RouteProp<TabParams, 'Home'>>();
  const { selectedUseCase, completedOnboarding, showVehicleConfirmation } = useAppSelector(
    ({ onboarding }) => onboarding,
  );

  // The sign-up hands a plate over to one opening of Home only.
  const [shouldConfirm] = useState(
    !params?.skippedLicensePlate && (showVehicleConfirmation || params?.shouldShowConfirmation === true),
  );
  useEffect(() => void dispatch(setShowVehicleConfirmation(false)), [dispatch]);
  const [hasConfirmed, setConfirmed] = useState(false);

  return {
    /** What they want of the app, as they said before signing in. */
    useCase: selectedUseCase || params?.useCase,
    cameFromOnboarding: completedOnboarding || params?.cameFromOnboard === true,
    /** They are to say whether the vehicle under the plate that they gave is theirs. */
    shouldConfirm,
    hasConfirmed,
    confirm: () => setConfirmed(true),
  };
};

export type HomeEntry = ReturnType<typeof useHomeEntry>;
