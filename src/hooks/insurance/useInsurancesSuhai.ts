import { useQuery } from '@tanstack/react-query';

import {
  hoursToInspection,
  type Insurance,
  insuranceClient,
  type InsuranceOrder,
  isWithJustos,
  withCardInformation,
} from '@/api/insurance/insurance';
import { confirmProposals } from '@/api/openProposals';
import { queryClient, renew } from '@/api/queryClient';
import { httpStatus } from '@/platform/http';

import { pauseBeforeLook, useOpenProposals } from '../orders/useOpenProposals';
import { useUser } from '../user/useUser';
import { useVehicle } from '../vehicle/useVehicle';
import { listInsurances, SUHAI } from './listedInsurance';

const FIVE_MINUTES = 300_000;

/** The person's insurance orders with Suhai, asked for again while the newest is under way. */
export const useInsurancesSuhai = () => useInsurances(ofSuhai);

/** What Justos insures, and still has to be inspected for that to last. All else the insured hear from Justos itself. */
export const useInsurancesJustos = () => useInsurances(ofJustos);

type Orders = InsuranceOrder[] | null;

const ofSuhai = (orders: Orders) => orders && orders.filter(({ partner }) => SUHAI.includes(partner));

const ofJustos = (orders: Orders) =>
  orders && orders.filter((order) => isWithJustos(order) && hoursToInspection(order) > 0);

const useInsurances = (select: (orders: Orders) => Orders) => {
  const { phone = '' } = useUser().data.user;
  const queryKey = ['getAllInsurancesSuhai', phone] as const;
  const open = useOpenProposals('insurance');
  const isConfirming = open.length > 0;
  return useQuery({
    queryKey,
    queryFn: async (): Promise<Orders> => {
      const askedAt = Date.now();
      try {
        const all = await insuranceClient.getInsurances(phone, { useCase: 'USE_INSURANCE_SUHAI' });
        await confirmInsurances(all, askedAt);
        const former = queryClient.getQueryData<Orders>(queryKey);
        // Insurers take a vehicle again whose order has come to nothing.
        if (former && statusesOf(former) !== statusesOf(all)) void renew(['EligibilityInsurance']);
        return all.map(withCardInformation);
      } catch (error) {
        if (httpStatus(error) !== 404) throw error;
        await confirmInsurances([], askedAt);
        return null;
      }
    },
    select,
    enabled: Boolean(phone),
    staleTime: isConfirming ? 0 : Infinity,
    refetchInterval: ({ state }) => {
      if (isConfirming) return pauseBeforeLook(open);
      const newest = ofSuhai(state.data ?? null)?.[0];
      return newest && !['CONCLUIDO', 'NEGADO'].includes(newest.status) && FIVE_MINUTES;
    },
  });
};

/** What the list says of the orders that nobody had confirmed. */
const confirmInsurances = async (orders: Insurance[], askedAt: number) => {
  const hasNews = await confirmProposals('insurance', (scope) => listInsurances(orders, scope), askedAt);
  if (hasNews) void renew(['openProposals']);
};

const statusesOf = (orders: Insurance[]) => orders.map(({ status }) => status).join();

export const invalidateGetAllInsurancesSuhai = () => renew(['getAllInsurancesSuhai']);

/** The order of that number and no other; without a number the current vehicle's, of which one that was denied counts last. */
export const useSuhaiInsuranceDTOByVehicleId = (insuranceId?: number) => {
  const ofVehicle = useVehicleInsurances();
  const orders = useInsurancesSuhai();
  if (insuranceId) return { ...orders, data: orders.data?.find(({ id }) => id === insuranceId) };
  return { ...ofVehicle, data: ofVehicle.data.find(({ status }) => status !== 'NEGADO') ?? ofVehicle.data[0] };
};

/** The order that the current vehicle is insured by, whatever else was ordered since. */
export const useMeuSeguro = () => {
  const ofVehicle = useVehicleInsurances();
  return { ...ofVehicle, data: ofVehicle.data.find(({ status }) => status === 'CONCLUIDO') };
};

/** What insures the current vehicle, or soon will, whoever the insurer is: nobody else takes it. */
export const useInsurer = () => {
  const ofVehicle = useVehicleInsurances(isAlive);
  return { ...ofVehicle, data: ofVehicle.data[0] };
};

const isAlive = (orders: Orders) =>
  orders &&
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
