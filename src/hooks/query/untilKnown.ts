import { isVehicleNew } from '@/api/user/changedUser';
import { httpStatus } from '@/platform/http';

/**
 * For queries about the person's own vehicle. If they have saved it just now, a service that doesn't find it is only behind,
 * and the app asks until it does. At any other time, people would rather know at once.
 */
export const untilKnown = {
  retry: (_: number, error: Error) => httpStatus(error) === 404 && isVehicleNew(),
  retryDelay: 1000,
};
