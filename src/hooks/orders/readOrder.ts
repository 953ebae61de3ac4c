import { findListed, type Order } from '@/api/orders/order';
import { queryClient, renew } from '@/api/queryClient';
import { withinTime } from '@/utils/withinTime';

/**
 * Reads an order's current data from the services. Returns nothing if the order doesn't exist, and fails if the orders
 * can't be loaded.
 */
export const readOrder = async (id: Order['id']) => {
  await withinTime(renew(['orders']), LONGEST_LOOK);
  const orders = queryClient.getQueryState<Order[]>(['orders']);
  if (!orders?.data || orders.isInvalidated) throw new Error('Os pedidos não puderam ser lidos');
  return findListed(orders.data, id);
};

const LONGEST_LOOK = 5000;
