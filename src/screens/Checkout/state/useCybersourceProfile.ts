import { useEffect } from 'react';

import { cybersourceProfileService } from '@/api/checkout/antiFraud';
import { randomUUID } from '@/platform/randomId';
import { updateCheckoutState } from '@/store/checkout/checkout';
import { useAppDispatch } from '@/store/hooks';

/** Takes a new fingerprint of the device each time that a card payment starts. */
export const useCybersourceProfile = (isCard = true) => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (!isCard || !cybersourceProfileService.isThere()) return;
    const cybersourceSessionId = randomUUID();
    void cybersourceProfileService.setCybersourceProfile(cybersourceSessionId);
    dispatch(updateCheckoutState({ cybersourceSessionId }));
  }, [dispatch, isCard]);
};
