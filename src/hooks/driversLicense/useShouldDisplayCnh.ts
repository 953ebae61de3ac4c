import { useEffect, useState } from 'react';

import { getMMKVInstance } from '@/platform/fastStore';

import { useTarvioServices } from '../services/useTarvioServices';
import { useUser } from '../user/useUser';
import { useDriverLicense } from './useDriverLicense';

/**
 * Whether this person's driver's licence has a place in the app. Until that is known, and where it can't be, the answer is
 * the last one, so that nothing moves under anybody's finger.
 */
export const useShouldDisplayCnh = () => {
  const { hasVehicle } = useUser();
  const license = useDriverLicense();
  const services = useTarvioServices();
  const { mocked, permission } = license.data;
  // Who has no vehicle is here for the licence: also to prove later that it is theirs.
  const isOwn = mocked === false && (permission?.status === 'GRANTED' || !hasVehicle);
  const isUnknown = license.isLoading || (license.isMissing && !license.refusal) || (hasVehicle && !services.isSuccess);

  const hasPlace = isOwn || Boolean(services.data.cnhService);
  return useLastAnswer(hasPlace || !isUnknown ? hasPlace : undefined);
};

const KEY = 'driversLicense.hasPlace';

const useLastAnswer = (answer: boolean | undefined) => {
  // Nearly everybody has one.
  const [last, setLast] = useState(() => getMMKVInstance().getBoolean(KEY) ?? true);
  if (answer !== undefined && answer !== last) setLast(answer);

  useEffect(() => {
    if (answer !== undefined) getMMKVInstance().set(KEY, answer);
  }, [answer]);

  return answer ?? last;
};
