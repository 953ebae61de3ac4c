import { useQuery } from '@tanstack/react-query';

import { type DebitsDTO, fromDebitsResponseToDebitsDTO, loadingDebits, type ServiceError } from '@/api/debits/debits';
import { debitsClient } from '@/api/debits/debitsClient';
import type { TracingOptions } from '@/api/tracing/tracing';
import { HttpError } from '@/platform/http';

import { useVehicle } from '../vehicle/useVehicle';

/** The current vehicle's debits. A failure is an answer too: a record that says so, with the service's own words. */
export const useDebits = (tracing: TracingOptions = { useCase: 'DEFAULT' }) => {
  const { data: vehicle, isLoading: isLoadingVehicle } = useVehicle();

  const query = useQuery<DebitsDTO>({
    queryKey: ['vehicleDebits', vehicle.id],
    queryFn: async () => {
      try {
        return fromDebitsResponseToDebitsDTO(
          (await debitsClient.fetchVehicleDebits(vehicle.licensePlate, tracing)).data,
        );
      } catch (error) {
        return { ...loadingDebits, errorGetDebits: true, error: serviceError(error) };
      }
    },
    enabled: Boolean(vehicle.id),
  });

  const data = query.data ?? loadingDebits;
  return {
    ...query,
    data,
    isLoading: query.isLoading || isLoadingVehicle || (data.isLoadingDebits && Boolean(vehicle.id)),
    isError: data.errorGetDebits,
    error: data.error,
  };
};

const serviceError = (error: unknown) =>
  error instanceof HttpError ? (error.response?.data as { error?: ServiceError } | undefined)?.error : undefined;
