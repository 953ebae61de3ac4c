import { useQuery } from '@tanstack/react-query';

import { isDead, isOrderOf, isUnderWay, keep, settle } from '@/api/checkout/attemptedOrders';
import { type Attempt, sentAttempts } from '@/api/checkout/sentPayments';
import type { Order } from '@/api/orders/order';
import { queryClient, renew } from '@/api/queryClient';

import { notePlacedOrder } from './notePlacedOrder';
import { pauseBeforeLook } from './useOpenProposals';

export type OpenPayment = Attempt & {
  /** True if it's too late for an order to appear, and there is none. */
  isLost: boolean;
};

const NONE: OpenPayment[] = [];

/** Payments that were sent but have no order yet. Their answer got lost, or the page reloaded before it came. */
export const useOpenPayments = () => {
  const { data = NONE } = useQuery({
    queryKey: ['openPayments'],
    queryFn: lookForOrders,
    staleTime: 0,
    refetchInterval: ({ state }) => pauseBeforeLook(state.data ?? [], ({ isLost }) => !isLost),
  });
  return data;
};

const lookForOrders = async (): Promise<OpenPayment[]> => {
  const open = sentAttempts.get().filter(({ orderId, isGivenUp, isToldLost }) => !orderId && !isGivenUp && !isToldLost);
  if (open.length === 0) return NONE;

  const askedAt = Date.now();
  await renew(['orders']);
  const list = queryClient.getQueryState<Order[]>(['orders']);
  const orders = list?.isInvalidated ? undefined : list?.data;
  return open.flatMap((attempt) => {
    const order = orders?.find((one) => isOrderOf(attempt, one) && !isDead(one));
    if (!order) return Object.assign(attempt, { isLost: Boolean(orders) && !isUnderWay(attempt, askedAt) });
    settle(attempt, order);
    notePlacedOrder(order);
    return [];
  });
};

/** Called after the person has read that there is no order for this payment. */
export const forgetLostPayment = ({ isLost, ...attempt }: OpenPayment) => {
  keep({ ...attempt, isToldLost: true });
  void renew(['openPayments']);
};
