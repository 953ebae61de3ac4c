import { useQuery } from '@tanstack/react-query';

import {
  hoursToInspection,
  type Insurance,
  insuranceClient,
  type InsuranceOrder,
  isWithJustos,
  withCardInformation,
} from '@/api/insurance/insurance';
import { confirmProposals, isAwaited } from '@/api/openProposals';
import { queryClient, renew } from '@/api/queryClient';

import { useNow } from '../appState/useNow';
import { pauseBeforeLook, useUntoldProposals } from '../orders/useOpenProposals';
import { useUser } from '../user/useUser';
import { useVehicle } from '../vehicle/useVehicle';
import { listInsurances, SUHAI } from './listedInsurance';

const FIVE_MINUTES = 300_000;

/** The person's insurance orders with Suhai. They load again regularly while the newest one is in process. */
export const useInsurancesSuhai = () => useInsurances(ofSuhai);

/**
 * The Justos insurances whose vehicle still has to be inspected in time. Justos itself tells the person everything else.
 */
export const useInsurancesJustos = () => {
  const now = useNow();
  return useInsurances((orders) => orders.filter((order) => isWithJustos(order) && hoursToInspection(order, now) > 0));
};

type Orders = InsuranceOrder[];

const ofSuhai = (orders: Orders) => orders.filter(({ partner }) => SUHAI.includes(partner));

const useInsurances = (select: (orders: Orders) => Orders) => {
  const { phone = '' } = useUser().data.user;
  const queryKey = ['getAllInsurancesSuhai', phone] as const;
  const untold = useUntoldProposals('insurance');
  const isConfirming = untold.length > 0;
  return useQuery({
    queryKey,
    queryFn: async (): Promise<Orders> => {
      const askedAt = Date.now();
      // The list may still lack one that was made a moment ago.
      const mayHaveOne = untold.some(({ madeAt }) => !madeAt);
      const all = await insuranceClient.getInsurances(phone, { useCase: 'USE_INSURANCE_SUHAI' }, mayHaveOne);
      await confirmInsurances(all, askedAt);
      const former = queryClient.getQueryData<Orders>(queryKey);
      // If an order has failed, insurers may accept the vehicle again.
      if (former && statusesOf(former) !== statusesOf(all)) void renew(['EligibilityInsurance']);
      return all.map(withCardInformation);
    },
    select,
    enabled: Boolean(phone),
    staleTime: isConfirming ? 0 : Infinity,
    refetchInterval: ({ state }) => {
      if (isConfirming) return pauseBeforeLook(untold, isAwaited);
      const newest = ofSuhai(state.data ?? [])[0];
      return newest && !['CONCLUIDO', 'NEGADO'].includes(newest.status) && FIVE_MINUTES;
    },
  });
};

/** Uses the list to confirm proposals that had no answer. */
const confirmInsurances = async (orders: Insurance[], askedAt: number) => {
  const hasNews = await confirmProposals('insurance', (scope) => listInsurances(orders, scope), askedAt);
  if (hasNews) void renew(['openProposals']);
};

const statusesOf = (orders: Insurance[]) => orders.map(({ status }) => status).join();

export const invalidateGetAllInsurancesSuhai = () => renew(['getAllInsurancesSuhai']);

/**
 * The order with this number. Without a number, the current vehicle's order: a denied one counts only if there is no other.
 */
export const useSuhaiInsuranceDTOByVehicleId = (insuranceId?: number) => {
  const ofVehicle = useVehicleInsurances();
  const orders = useInsurancesSuhai();
  if (insuranceId) return { ...orders, data: orders.data?.find(({ id }) => id === insuranceId) };
  return { ...ofVehicle, data: ofVehicle.data.find(({ status }) => status !== 'NEGADO') ?? ofVehicle.data[0] };
};

/** The finished order that insures the current vehicle, even if there are newer orders. */
export const useMeuSeguro = () => {
  const ofVehicle = useVehicleInsurances();
  return { ...ofVehicle, data: ofVehicle.data.find(({ status }) => status === 'CONCLUIDO') };
};

/**
 * The order that insures the current vehicle, or will do so soon, from any insurer. Meanwhile no other insurer accepts the
 * vehicle.
 */
export const useInsurer = () => {
  const ofVehicle = useVehicleInsurances(isAlive);
  return { ...ofVehicle, data: ofVehicle.data[0] };
};

const isAlive = (orders: Orders) =>
  orders.filter((order) => isWithJustos(order) || (SUHAI.includes(order.partner) && order.status !== 'NEGADO'));

const useVehicleInsurances = (select = ofSuhai) => {
  const vehicle = useVehicle();
  const orders = useInsurances(select);
  const { id } = vehicle.data;
  return {
    data: orders.data?.filter(({ vehicleId }) => id && vehicleId === id) ?? [],
    isLoading: orders.isLoading || vehicle.isLoading,
    isError: orders.isError || vehicle.isError,
    isFetching: orders.isFetching,
    refetch: () => Promise.all([orders.refetch(), vehicle.isError && vehicle.refetch()]),
  };
};
