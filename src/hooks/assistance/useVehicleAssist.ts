import { useQuery } from '@tanstack/react-query';

import { vehicleAssistApi } from '@/api/assistance/vehicleAssistApi';
import type { TracingOptions } from '@/api/tracing/tracing';

/** A vehicle's assistance plan. A failure stays one, and never reads as "no plan": the next use asks again. */
export const useVehicleAssist = (vehicleId: number | string | undefined, tracing?: TracingOptions) =>
  useQuery({
    queryKey: ['vehicleAssist', vehicleId],
    queryFn: async () => (await vehicleAssistApi.fetchAssistControl(Number(vehicleId), tracing)).data,
    enabled: Boolean(Number(vehicleId)),
    retryOnMount: true,
  });
