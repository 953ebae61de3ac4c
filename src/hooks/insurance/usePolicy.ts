import { useQuery } from '@tanstack/react-query';

import { type Insurance, insuranceClient } from '@/api/insurance/insurance';

import { noneWhere } from '../query/noneWhere';

const FIVE_MINUTES = 300_000;

/** How the policy stands that came of an order; null where there is none yet. Only an order that is done has one. */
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

/** The boletos of an order. */
export const useInsuranceInstallments = (insuranceId = 0) =>
  useQuery({
    queryKey: ['useInsuranceInstallments', insuranceId],
    queryFn: () => insuranceClient.getInstallments(insuranceId),
    enabled: Boolean(insuranceId),
    staleTime: FIVE_MINUTES,
    retryOnMount: true,
  });
