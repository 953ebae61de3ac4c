import { useQuery, type UseQueryOptions } from '@tanstack/react-query';

import { queryClient } from '@/api/queryClient';
import { isVehicleNew } from '@/api/user/changedUser';
import { httpStatus } from '@/platform/http';

/** In milliseconds. */
const PAUSE = 1000;
const LONGEST_WAIT = 30_000;
const USUAL_WAIT = 3000;

const isMissing = (error: Error | null) => httpStatus(error) === 404;

/** True for half a minute if a service doesn't find the vehicle. */
export const mayBeBehind = (failures: number, error: Error) => isMissing(error) && failures * PAUSE < LONGEST_WAIT;

const isToldAlready = (failures: number, error: Error | null) =>
  isMissing(error) && failures * PAUSE >= USUAL_WAIT && !isVehicleNew();

/**
 * A query about the person's own vehicle. A service that doesn't find it is behind or out of reach, so the app asks until it
 * does. But only who has just saved the vehicle waits for that. Anybody else soon reads that it failed, and still gets what
 * comes later.
 */
export const useVehicleQuery = <Data>(options: UseQueryOptions<Data>) => {
  const query = useQuery({ retry: mayBeBehind, retryDelay: PAUSE, ...options });
  if (!query.isLoading || !isToldAlready(query.failureCount, query.failureReason)) return query;
  return {
    ...query,
    isLoading: false,
    isFetching: false,
    isError: true,
    isLoadingError: true,
    error: query.failureReason,
    errorUpdateCount: 1,
    refetch: async () => {
      // This ends it as a failure, so that `errorUpdateCount` still tells of one during the next try.
      await queryClient.cancelQueries({ queryKey: options.queryKey }, { revert: false });
      return query.refetch();
    },
  };
};
