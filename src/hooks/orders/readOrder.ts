import type { Order } from '@/api/orders/order';
import { queryClient, renew } from '@/api/queryClient';
import { withinTime } from '@/utils/withinTime';

/** The order as the services tell of it now; nothing where they know of none. It fails where they can't tell. */
export const readOrder = async (id: Order['id']) => {
  await withinTime(renew(['orders']), LONGEST_LOOK);
  const orders = queryClient.getQueryState<Order[]>(['orders']);
  if (!orders?.data || orders.isInvalidated) throw new Error('Os pedidos não puderam ser lidos');
  return orders.data.find((order) => order.id === id);
};

const LONGEST_LOOK = 5000;
