import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import type { TabParams } from '@/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setShowVehicleConfirmation } from '@/store/onboarding/onboarding';

/** How the person came to Home. */
export const useHomeEntry = () => {
  const dispatch = useAppDispatch();
  const { params } = useRoute<RouteProp<TabParams, 'Home'>>();
  const { selectedUseCase, completedOnboarding, showVehicleConfirmation } = useAppSelector(
    ({ onboarding }) => onboarding,
  );

  // The sign-up passes a plate to Home only once.
  const [shouldConfirm] = useState(
    !params?.skippedLicensePlate && (showVehicleConfirmation || params?.shouldShowConfirmation === true),
  );
  useEffect(() => void dispatch(setShowVehicleConfirmation(false)), [dispatch]);
  const [hasConfirmed, setConfirmed] = useState(false);

  return {
    /** The topic that the person chose before they signed in. */
    useCase: selectedUseCase || params?.useCase,
    cameFromOnboarding: completedOnboarding || params?.cameFromOnboard === true,
    /** True if the person should confirm the vehicle of the plate that they typed. */
    shouldConfirm,
    hasConfirmed,
    confirm: () => setConfirmed(true),
  };
};

export type HomeEntry = ReturnType<typeof useHomeEntry>;
