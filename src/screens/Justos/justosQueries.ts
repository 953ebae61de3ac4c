import { useIsFocused } from '@react-navigation/native';
import { useMutation, useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';

import { sendEventBraze } from '@/analytics/analytics';
import { type JustosPlan, justosClient } from '@/api/insurance/justos';
import { queryClient, renew } from '@/api/queryClient';
import { isAnswerLost, NotKnownYet } from '@/api/sendOrFind';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import type { JustosOffer, JustosPayment } from '@/navigation/routes';
import { httpStatus } from '@/platform/http';

import { openPayments } from './payment/openPayments';
import { useShowOverServices } from './routes';

/** The versions in the price table that the current vehicle can be. */
export const useFipeByPlateJustos = (token = '') => {
  const { licensePlate: plate } = useVehicle().data;
  return useQuery({
    queryKey: ['JustosFipeByPlate', plate, token],
    queryFn: () => justosClient.getJustosFipeByPlate(plate, token),
    enabled: Boolean(plate && token),
    retryOnMount: true,
  });
};

const TEN_SECONDS = 10_000;
const MOST_FAILURES = 3;
/** Five minutes. */
const MOST_ANSWERS = 30;

/**
 * Asks until Justos has a price. Passing failures don't end that; a refusal does, and so does the time when it was asked too
 * often. Nothing is kept: other answers to its questions bring another price.
 */
export const usePoolingQuotationJustos = (token = '') => {
  const isFocused = useIsFocused();
  const { licensePlate: plate } = useVehicle().data;
  const queryKey = ['JustosQuotation', plate, token] as const;
  const query = useQuery({
    queryKey,
    queryFn: () => {
      const { dataUpdateCount = 0 } = queryClient.getQueryState(queryKey) ?? {};
      if (dataUpdateCount >= MOST_ANSWERS) throw new Error('A Justos ainda não tem um preço');
      return justosClient.getJustosQuotation(plate, token);
    },
    enabled: isFocused && Boolean(plate && token),
    gcTime: 0,
    retry: (failures, error) => isAnswerLost(error) && failures < MOST_FAILURES,
    retryDelay: TEN_SECONDS,
    refetchInterval: ({ state }) => state.status !== 'error' && !state.data?.validated && TEN_SECONDS,
  });
  return { ...query, startAgain: () => void queryClient.resetQueries({ queryKey }) };
};

/**
 * Takes a plan: the answer is where it is paid. Nothing is bought before that, so a lost answer may be asked for again. Who
 * has paid a former plan for the vehicle meanwhile gets no second one.
 */
export const useMutationCreateProposalJustos = () => {
  const { id: vehicleId } = useVehicle().data;
  return useMutation({
    mutationFn: async ({ offer, plan }: { offer: JustosOffer; plan: JustosPlan }) => {
      const former = await Promise.all(openPayments.of(vehicleId).map(statusOf));
      const paid = former.find((status) => status?.paid);
      if (paid) return { paid };

      const { quoteId, token } = offer;
      const { coveragesSelected, price } = plan;
      const reply = await justosClient.createJustosProposal({ coveragesSelected, price, quoteId, token });
      const payment = { ...reply, token };
      openPayments.add({ ...payment, vehicleId });
      return { payment };
    },
    // Another window may have had the offer replaced.
    onError: (error) => isRefusal(error) && void renew(['useQuotationInsuranceJustos']),
  });
};

/** By these Justos says no. Any other failure may pass. */
const REFUSALS = [400, 403, 404, 409, 410, 422];

export const isRefusal = (error: unknown) => REFUSALS.includes(httpStatus(error) ?? 0);

/** Nothing where the service no longer knows it. */
const statusOf = ({ vehiclePolicyId, token }: JustosPayment) =>
  justosClient.getJustosProposal(vehiclePolicyId, token).catch((error: unknown) => {
    if (!isRefusal(error)) throw new NotKnownYet(error);
  });

const FIVE_SECONDS = 5000;

/** Asks whether the plan is paid for as long as the screen shows, and leads on once it is. */
export const usePoolingCheckoutJustos = (payment?: JustosPayment) => {
  const isFocused = useIsFocused();
  const showPaid = useShowPaid();
  const query = useQuery({
    queryKey: ['JustosQuotation', 'payment', payment?.vehiclePolicyId],
    queryFn: () => justosClient.getJustosProposal(payment!.vehiclePolicyId, payment!.token),
    enabled: Boolean(payment) && isFocused,
    retryOnMount: true,
    refetchInterval: ({ state }) => !state.data?.paid && FIVE_SECONDS,
  });

  const leadOn = useEffectEvent(() => showPaid(query.data!));
  const isPaid = isFocused && query.data?.paid;
  useEffect(() => {
    if (isPaid) leadOn();
  }, [isPaid]);
  return query;
};

/** The vehicle is insured now, and no longer offered what it has. */
export const useShowPaid = () => {
  const showOverServices = useShowOverServices();
  const { id: vehicleId } = useVehicle().data;
  return ({ justosUrl }: { justosUrl?: string }) => {
    openPayments.forget(vehicleId);
    sendEventBraze('PAGAMENTO_CONFIRMADO_JUSTOS');
    for (const key of ['EligibilityInsurance', 'useQuotationInsuranceJustos'] as const) void renew([key]);
    showOverServices({ name: 'JustosScreenAfterWebViewAtAll', params: { justosUrl } });
  };
};
