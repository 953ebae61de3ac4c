import { useState } from 'react';

import { generateSMSCode } from '@/store/auth/auth';
import { useAppDispatch } from '@/store/hooks';

/** Sends a code to a phone, and says whether the request is running. */
export const useCodeRequest = () => {
  const dispatch = useAppDispatch();
  const [isRequesting, setRequesting] = useState(false);
  const [error, setError] = useState<unknown>();

  const requestCode = async (phone: string) => {
    setRequesting(true);
    setError(undefined);
    try {
      await dispatch(generateSMSCode(phone, { useCase: 'ONBOARDING_V2' }));
      return true;
    } catch (failure) {
      setError(failure);
      return false;
    } finally {
      setRequesting(false);
    }
  };

  return { requestCode, isRequesting, error };
};
