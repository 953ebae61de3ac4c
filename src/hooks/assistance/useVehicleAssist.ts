import { vehicleAssistApi } from '@/api/assistance/vehicleAssistApi';
import { type Order, stageOf } from '@/api/orders/order';
import { queryClient } from '@/api/queryClient';
import type { TracingOptions } from '@/api/tracing/tracing';
import { WAITS } from '@/api/waits';
import { servicesNow } from '@/platform/servicesClock';

import { useNow } from '../appState/useNow';
import { useTestABConfig } from '../config/useRemoteConfig';
import { useOrders } from '../orders/useOrders';
import { useVehicleQuery } from '../query/useVehicleQuery';
import { useUser } from '../user/useUser';
import { isStillPaid, keepPlan, readKeptPlan } from './keptPlans';

/**
 * A vehicle's assistance plan. At first it is the last known one. A failure never counts as "no plan", and the next use
 * asks again.
 */
export const useVehicleAssist = (vehicleId: number | string | undefined, tracing?: TracingOptions) =>
  useVehicleQuery({
    queryKey: ['vehicleAssist', vehicleId],
    queryFn: async () => {
      const { data } = await vehicleAssistApi.fetchAssistControl(Number(vehicleId), tracing);
      // Some errors come with a status that means success.
      const isDoubtful = 'error' in data || isStillPaid(Number(vehicleId));
      if (!data.vehicleId && isDoubtful) throw new Error('Resposta que não diz se há um plano');
      keepPlan(Number(vehicleId), data);
      return data;
    },
    enabled: Boolean(Number(vehicleId)),
    initialData: () => readKeptPlan(vehicleId),
    initialDataUpdatedAt: 0,
    staleTime: ONE_MINUTE,
    retryOnMount: true,
    refetchInterval: ({ state: { data } }) => !data?.vehicleId && isPlanPaid(vehicleId) && BETWEEN_LOOKS,
  });

const ONE_MINUTE = 60_000;
const BETWEEN_LOOKS = 3000;

/** True if a plan has just been paid. Its service may tell that a little later. */
const isPlanPaid = (vehicleId?: number | string) =>
  queryClient
    .getQueryData<Order[]>(['orders'])
    ?.some(
      (order) =>
        order.main_service === 'ASSISTENCIA' &&
        order.vehicle_id === vehicleId &&
        ['PAID', 'CONCLUIDO'].includes(stageOf(order)) &&
        Date.parse(order.updated_at ?? '') > servicesNow() - WAITS.underWay,
    );

/** The plan of the current vehicle. It doesn't wait for the vehicle's other data. */
export const useCurrentVehicleAssist = (tracing?: TracingOptions) => {
  const { user, savedVehicle } = useUser().data;
  return useVehicleAssist(savedVehicle ? undefined : user.lastVehicleId, tracing);
};

/** This many days after a plan has ended, the app no longer offers one. */
const LONG_EXPIRED = -15;

/** Whether the app shows the 24-hour assistance for the current vehicle, and whether it offers a plan. */
export const useShouldShowAssistService = (tracing?: TracingOptions) => {
  const { assistenciaEnabled } = useTestABConfig();
  const { lastVehicleId } = useUser().data.user;
  const { data: assist, isLoading, isSuccess, isError } = useCurrentVehicleAssist(tracing);
  const orders = useOrders().data;

  const isVehicleAssistActive = Boolean(assist?.active);
  const isLongExpired = (assist?.daysLeft ?? 0) <= LONG_EXPIRED;
  const now = useNow();
  // A concluded order has brought a plan. Its service may tell that a little later.
  const isPlanLate = ({ status, updated_at = '' }: Order) =>
    status === 'CONCLUIDO' && !assist?.vehicleId && Date.parse(updated_at) > now - A_DAY;
  const isVehicleAssistPending = orders.some(
    (order) =>
      order.main_service === 'ASSISTENCIA' &&
      order.vehicle_id === lastVehicleId &&
      (!ENDED.includes(order.status) || isPlanLate(order)),
  );

  return {
    shouldShowAssistCard: (isVehicleAssistActive || assistenciaEnabled) && !isLongExpired,
    // The app doesn't offer a plan to people who may already have one.
    shouldShowAssistAdoptionCard: isSuccess && assistenciaEnabled && !isVehicleAssistPending && !isLongExpired,
    conditions: {
      isVehicleAssistActive,
      isVehicleAssistPending,
      isVehicleAssistCanceled: assist?.status === 'Cancelado',
      vehicleAssistTestAB: assistenciaEnabled,
    },
    isLoading,
    isError,
  };
};

const A_DAY = 86_400_000;
const ENDED: string[] = ['CONCLUIDO', 'CANCELADO'];
