import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useMutation, useQuery } from '@tanstack/react-query';

import { lendersOf } from '@/api/loans/refi';
import type { SimulationEntity, SimulationInput } from '@/api/loans/simulation';
import { multiRefiClient } from '@/api/loans/simulationClient';
import { queryClient, renew } from '@/api/queryClient';
import { HttpError, httpStatus } from '@/platform/http';

import { noneWhere } from '../query/noneWhere';
import { useUser } from '../user/useUser';
import { useVehicle } from '../vehicle/useVehicle';
import { useEligibilityRefi } from './useRefi';

const queryKeySimulationV3 = (vehicleId: number) => ['SimulationV3', vehicleId] as const;

/**
 * The person's last simulation of a loan for the current vehicle. It is null if there is none, or if it couldn't be loaded.
 * A simulation of the vehicle's former owner doesn't count.
 */
export const useSimulationV3 = (enabled = true) => {
  const { phone } = useUser().data.user;
  const { id } = useVehicle().data;
  const queryKey = queryKeySimulationV3(id);
  return useQuery({
    queryKey,
    queryFn: async () => {
      const simulation = await multiRefiClient.fetchSimulations(id).catch(noneWhere(queryKey));
      return simulation?.simulationPayload.user.phone === phone ? simulation : null;
    },
    enabled: enabled && Boolean(id && phone),
  });
};

export const useRefiPartnersEligible = () => {
  const vehicle = useVehicle();
  const { data, isFetching, refetch } = useEligibilityRefi();
  return {
    partners: lendersOf(data),
    isKnown: Boolean(data?.partners),
    isFetching: isFetching || vehicle.isLoading,
    /** Loads the lenders if they aren't known yet. Without a vehicle, it loads the vehicle first and returns nothing. */
    fetchLenders: async () => {
      if (vehicle.data.id) return data?.partners ? data : (await refetch({ cancelRefetch: false })).data;
      await vehicle.refetch();
      return undefined;
    },
  };
};

/** Asks all lenders for offers. */
export const useMultiRefiSimulationMutation = () =>
  useSimulating((answers: SimulationInput) => multiRefiClient.createMultiRefiSimulation(answers));

/** Asks the lenders again for another amount. */
export const useRecalculateRefiSimulationById = () => {
  const { id: vehicleId } = useVehicle().data;
  const { partners } = useRefiPartnersEligible();
  return useSimulating((asked: { simulationId: number; intendedCredit?: number }) =>
    multiRefiClient.mutateRefiSimulationById({ ...asked, vehicleId, partner: partners }),
  );
};

/** When several simulations are running, only the last one counts, whichever answer comes first. */
const useSimulating = <Input>(ask: (input: Input) => Promise<SimulationEntity>) => {
  const queryKey = queryKeySimulationV3(useVehicle().data.id);
  return useMutation({
    mutationFn: async (input: Input) => {
      const turn = (lastTurn += 1);
      const simulation = await ask(input).catch((error) => {
        // The simulation may exist despite the error, or an old one may be gone. The lenders may have changed too.
        void renew(queryKey);
        void renew(['EligibilityRefi']);
        throw error;
      });
      if (turn === lastTurn) {
        await queryClient.cancelQueries({ queryKey });
        queryClient.setQueryData(queryKey, simulation);
      }
      return simulation;
    },
  });
};

let lastTurn = 0;

/** True if no lender makes an offer. That is an answer, not a failure. */
export const isRejectedByAll = (error: unknown) =>
  error instanceof HttpError &&
  httpStatus(error) === 400 &&
  (error.response?.data as { name?: unknown } | undefined)?.name === 'RejectForAllPartners';

/** The first screen of the loans: the offers of the last simulation, or else the introduction. */
export const useMultiRefiEntry = () =>
  useSimulationV3().data
    ? ({ screen: 'MultiRefiQuotations' } as const)
    : ({ screen: 'MultiRefiValueProposition' } as const);

export const useNavigationMultiRefi = () => {
  const navigation = useNavigation<NavigationProp<ReactNavigation.RootParamList>>();
  const entry = useMultiRefiEntry();
  return () => navigation.navigate('MultiRefiStack', entry);
};
