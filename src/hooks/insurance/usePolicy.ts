import { useQuery } from '@tanstack/react-query';

import { type Insurance, insuranceClient } from '@/api/insurance/insurance';

import { noneWhere } from '../query/noneWhere';

const FIVE_MINUTES = 300_000;

/** The status of an order's policy, or null if there is none yet. Only a finished order has one. */
export const usePolicyVehicleIdLast = (order?: Pick<Insurance, 'status' | 'vehicleId'>) => {
  const vehicleId = (order?.status === 'CONCLUIDO' && order.vehicleId) || 0;
  const queryKey = ['usePolicyVehicleIdLast', vehicleId] as const;
  return useQuery({
    queryKey,
    queryFn: () => insuranceClient.getLastPolicy(vehicleId).catch(noneWhere(queryKey, [404])),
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
