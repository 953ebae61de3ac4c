import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';

import { justosClient } from '@/api/insurance/justos';
import { followJustosPayments, type JustosPayment, type PaidJustos } from '@/api/insurance/justosPayments';
import { queryClient } from '@/api/queryClient';
import { isAnswerLost } from '@/api/sendOrFind';
import { useUser } from '@/hooks/user/useUser';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { useShowOverServices } from './routes';

/** The possible versions of the current vehicle in the FIPE table. */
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
/** At one request every ten seconds, this is five minutes. */
const MOST_ANSWERS = 30;

/**
 * Asks until Justos has a price. It stops after a refusal, or after too many requests, but not after a temporary failure.
 * Nothing is cached, because other answers lead to another price.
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

const FIVE_SECONDS = 5000;

/**
 * While the screen is open, checks whether the vehicle's insurance is paid. Then it opens the next screen, even if the
 * person has paid in another window.
 */
export const usePoolingCheckoutJustos = (shown?: JustosPayment) => {
  const isFocused = useIsFocused();
  const showPaid = useShowPaid();
  const { phone = '' } = useUser().data.user;
  const { id: vehicleId } = useVehicle().data;
  const { data } = useQuery({
    queryKey: ['JustosQuotation', 'payments', vehicleId, shown?.vehiclePolicyId],
    queryFn: () => followJustosPayments(vehicleId, phone, shown),
    enabled: isFocused,
    gcTime: 0,
    refetchInterval: ({ state }) => !state.data?.paid && FIVE_SECONDS,
  });

  const paid = data?.paid;
  const leadOn = useEffectEvent(() => paid && showPaid(paid));
  const isPaid = isFocused && Boolean(paid);
  useEffect(() => {
    if (isPaid) leadOn();
  }, [isPaid]);
  return data;
};

export const useShowPaid = () => {
  const showOverServices = useShowOverServices();
  return (params: PaidJustos) => showOverServices({ name: 'JustosScreenAfterWebViewAtAll', params });
};
