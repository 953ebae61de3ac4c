import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { queryClient } from '@/api/queryClient';

import { useOrders } from '../orders/useOrders';

const PAUSE = 3000;

/** Somebody may have to pay an order today. So while Home is visible, a failed list is requested again, less and less often. */
export const useOrdersInTheEnd = () => {
  const isFocused = useIsFocused();
  const { isError, errorUpdateCount, refetch } = useOrders();
  useEffect(() => {
    if (!isFocused || !isError) return undefined;
    const timer = setTimeout(() => void refetch(), errorUpdateCount * PAUSE);
    return () => clearTimeout(timer);
  }, [isFocused, isError, errorUpdateCount, refetch]);
};

/**
 * How long the page waits for the next answer after the first failure. Then the orders still find their own place. Other cards
 * offer another try themselves, and whoever presses that needn't see the room that the failure took.
 */
export const timeUntilOrders = () => {
  const orders = queryClient.getQueryState(['orders']);
  return orders?.status === 'error' && orders.errorUpdateCount === 1 ? PAUSE + 1000 : 0;
};
