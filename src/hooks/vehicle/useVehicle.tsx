import { useIsMutating } from '@tanstack/react-query';
import { createContext, type ReactNode, use, useEffect } from 'react';

import type { TracingOptions } from '@/api/tracing/tracing';
import { vehicleApi } from '@/api/vehicle/vehicleApi';
import { emptyVehicle, toVehicleRecord, type VehicleRecord } from '@/api/vehicle/vehicleRecord';
import { httpStatus, isTimeout } from '@/platform/http';
import { appTopicHandler } from '@/push/appTopicHandler';
import { requestVehicleRestrictions } from '@/push/requestVehicleRestrictions';
import { getTopicNameByTypeAndSubtype } from '@/push/topics';
import { useAppDispatch } from '@/store/hooks';
import { setDelayedMessageResponse } from '@/store/lateData/lateData';

import { mayBeBehind, useVehicleQuery } from '../query/useVehicleQuery';
import { showSavedVehicle } from '../user/showSavedVehicle';
import { useUser } from '../user/useUser';
import { noteState, stateOfLastTime } from './stateOfLastTime';
import { tellVehicleFound, tellVehicleMissing } from './tellVehicle';

const FIVE_MINUTES = 300_000;
const RETRIES = 5;

type CurrentVehicle = {
  /** The record is empty until it has loaded, and after a failure. If the app doesn't serve its state, it has that at once. */
  data: VehicleRecord;
  isLoading: boolean;
  isError: boolean;
  refetch: () => Promise<void>;
};

const Vehicle = createContext<CurrentVehicle | undefined>(undefined);

/** The current vehicle. The person's record names it. */
export const useVehicle = () => {
  const vehicle = use(Vehicle);
  if (!vehicle) throw new Error('useVehicle was used outside of ServerRecords');
  return vehicle;
};

/**
 * Shares the vehicle with all components inside it. More than a hundred parts of Home read it, and a query for each would
 * make Home slow.
 */
export const VehicleProvider = ({ children }: { children: ReactNode }) => {
  const vehicle = useCurrentVehicle();
  return <Vehicle value={vehicle}>{children}</Vehicle>;
};

const tracing: TracingOptions = { useCase: 'DEFAULT' };

const useCurrentVehicle = (): CurrentVehicle => {
  const dispatch = useAppDispatch();
  const { data: user, isLoading: isLoadingUser } = useUser();
  const isChangingVehicle = useIsMutating({ predicate: ({ options }) => changesVehicle(options.mutationKey) }) > 0;
  const id = user.user.lastVehicleId;
  /** The record still names the former vehicle, or none. */
  const isLate = user.savedVehicle === 'late';
  // After a reload, nobody has asked for the newer record yet.
  const isUnasked = Boolean(user.user.isVehicleLate && !user.savedVehicle);
  useEffect(() => {
    if (isUnasked) void showSavedVehicle(tracing);
  }, [isUnasked]);

  const { data, isLoading, isLoadingError, refetch } = useVehicleQuery({
    queryKey: ['vehicle', id],
    queryFn: async () => {
      // The message that says this may have got lost.
      dispatch(setDelayedMessageResponse({ debitsHasDelayedResponse: false, restrictionsHasDelayedResponse: false }));
      // The topics for restrictions and debits are needed in a moment. Subscribed together, they share one stream of
      // messages.
      for (const subtype of ['data', 'restrictions', 'debits'] as const) {
        appTopicHandler.subscribeToTopic(getTopicNameByTypeAndSubtype('vehicle', subtype, Number(id)));
      }
      const answer = (await vehicleApi.fetchVehicle(Number(id), tracing)).data.data;
      void dispatch(requestVehicleRestrictions({ vehicleId: answer.id, tracingOptions: tracing }));
      tellVehicleFound(answer);
      const vehicle = toVehicleRecord(answer);
      noteState(vehicle);
      return vehicle;
    },
    enabled: Boolean(id),
    staleTime: FIVE_MINUTES,
    retry: (failures, error) => {
      const goesOn = isWorthATry(failures, error);
      if (!goesOn) tellVehicleMissing();
      return goesOn;
    },
    // Between two screens, no component uses the query for a moment, for example from the sign-up to Home. That stopped the
    // retries too early, so they continue here.
    retryOnMount: ({ state: { error, fetchFailureCount } }) =>
      error !== null && isWorthATry(fetchFailureCount - 1, error),
  });

  return {
    data: isLate ? emptyVehicle : (data ?? { ...emptyVehicle, ...(isLoading && stateOfLastTime(id)) }),
    isLoading: isLoadingUser || isChangingVehicle || isUnasked || user.savedVehicle === 'awaited' || isLoading,
    // A loaded vehicle stays visible if a later update fails.
    isError: isLate || isLoadingError,
    refetch: async () => void (await (isLate ? showSavedVehicle(tracing) : refetch())),
  };
};

const changesVehicle = (mutationKey?: readonly unknown[]) =>
  mutationKey?.[0] === 'SaveLicensePlate' || mutationKey?.[0] === 'FetchVehicleMutation';

const isWorthATry = (failures: number, error: Error) =>
  mayBeBehind(failures, error) || (failures < RETRIES && !isRefused(error) && !isTimeout(error));

/** If the service has refused, another try changes nothing. */
const isRefused = (error: Error) => {
  const status = httpStatus(error) ?? 0;
  return status >= 400 && status < 500;
};
