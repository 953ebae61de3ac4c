import { useQuery } from '@tanstack/react-query';

import { type Insurance, insuranceClient } from '@/api/insurance/insurance';

const FIVE_MINUTES = 300_000;

/** The status of an order's policy, or null if there is none yet. Only a finished order has one. */
export const usePolicyVehicleIdLast = (order?: Pick<Insurance, 'status' | 'vehicleId'>) => {
  const vehicleId = (order?.status === 'CONCLUIDO' && order.vehicleId) || 0;
  return useQuery({
    queryKey: ['usePolicyVehicleIdLast', vehicleId],
    queryFn: () => insuranceClient.getLastPolicy(vehicleId),
    enabled: Boolean(vehicleId),
    staleTime: FIVE_MINUTES,
    retryOnMount: true,
  });
};

/** An order's boletos. */
export const useInsuranceInstallments = (insuranceId = 0) =>
  useQuery({
    queryKey: ['useInsuranceInstallments', insuranceId],
    queryFn: () => insuranceClient.getInstallments(insuranceId),
    enabled: Boolean(insuranceId),
    staleTime: FIVE_MINUTES,
    retryOnMount: true,
  });
