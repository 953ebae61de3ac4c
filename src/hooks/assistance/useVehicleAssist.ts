import { useQuery } from '@tanstack/react-query';

import { vehicleAssistApi } from '@/api/assistance/vehicleAssistApi';
import type { TracingOptions } from '@/api/tracing/tracing';

import { useTestABConfig } from '../config/useRemoteConfig';
import { useVehicle } from '../vehicle/useVehicle';

/** A vehicle's assistance plan. A failure stays one, and never reads as "no plan": the next use asks again. */
export const useVehicleAssist = (vehicleId: number | string | undefined, tracing?: TracingOptions) =>
  useQuery({
    queryKey: ['vehicleAssist', vehicleId],
    queryFn: async () => (await vehicleAssistApi.fetchAssistControl(Number(vehicleId), tracing)).data,
    enabled: Boolean(Number(vehicleId)),
    retryOnMount: true,
  });

/** So long after its end a plan is offered no more. */
const LONG_EXPIRED = -15;

/** Whether the app speaks of the 24-hour assistance to the current vehicle's owner. */
export const useShouldShowAssistService = (tracing?: TracingOptions) => {
  const { assistenciaEnabled } = useTestABConfig();
  const { data: assist, isLoading, isError } = useVehicleAssist(useVehicle().data.id, tracing);
  const isLongExpired = (assist?.daysLeft ?? 0) <= LONG_EXPIRED;

  return { shouldShowAssistCard: Boolean(assist?.active || assistenciaEnabled) && !isLongExpired, isLoading, isError };
};
