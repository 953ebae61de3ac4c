import { useIsMutating, useQuery } from '@tanstack/react-query';

import type { TracingOptions } from '@/api/tracing/tracing';
import { vehicleApi } from '@/api/vehicle/vehicleApi';
import { emptyVehicle, toVehicleRecord, type VehicleRecord } from '@/api/vehicle/vehicleRecord';
import { httpStatus } from '@/platform/http';
import { requestVehicleRestrictions } from '@/store/blocks/blocks';
import { useAppDispatch } from '@/store/hooks';

import { useUser } from '../user/useUser';

const FIVE_MINUTES = 300_000;
const RETRIES = 5;

/** The current vehicle: the one that the user record names. */
export const useVehicle = (tracing: TracingOptions = { useCase: 'DEFAULT' }) => {
  const dispatch = useAppDispatch();
  const { data: user, isLoading: isLoadingUser } = useUser();
  const isSavingPlate = useIsMutating({ mutationKey: ['SaveLicensePlate'] }) > 0;
  const id = user.user.lastVehicleId;

  const query = useQuery<VehicleRecord | null>({
    queryKey: ['vehicle', id],
    queryFn: async () => {
      const answer = await fetchKnownVehicle(Number(id), tracing);
      if (!answer) return null;
      void dispatch(requestVehicleRestrictions(answer.id, tracing));
      return toVehicleRecord(answer);
    },
    enabled: Boolean(id),
    staleTime: FIVE_MINUTES,
    retry: RETRIES,
  });

  return { ...query, data: query.data ?? emptyVehicle, isLoading: isLoadingUser || isSavingPlate || query.isLoading };
};

/** A vehicle that the service doesn't know is no failure: there is none. */
const fetchKnownVehicle = async (id: number, tracing: TracingOptions) => {
  try {
    return (await vehicleApi.fetchVehicle(id, tracing)).data.data;
  } catch (error) {
    if (httpStatus(error) === 404) return undefined;
    throw error;
  }
};
