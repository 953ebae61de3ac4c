import { useEffect } from 'react';

import { adjustAddSessionCallbackParameter } from '@/analytics/analytics';

import { useUser } from '../user/useUser';
import { useVehicle } from '../vehicle/useVehicle';

/**
 * Tells the attribution service the state of the person's vehicle. Without a vehicle, it is the state of their driver's
 * licence.
 */
export const useUpdateAdjustSessions = () => {
  const { data: vehicle } = useVehicle();
  const { data } = useUser();
  const state = vehicle.uf || data.user.state;

  useEffect(() => {
    if (state) adjustAddSessionCallbackParameter('estado', state);
  }, [state]);
};
