import { justDone } from '../justDone';
import { lookOnceMore, queryClient } from '../queryClient';
import { isOlder, type Order, stageOf } from './order';

const changed = justDone<Order>('orders', stageOf, () => lookOnceMore('orders'));

/** Orders as they are by now: with those that were just placed, and with what became of the others. */
export const asChanged = (orders: Order[]) => {
  // Somebody may have paid in their bank's app. The next list may be older than the one that told it.
  const known = queryClient.getQueryData<Order[]>(['orders']) ?? [];
  return changed
    .readList(orders, ({ id }) => id)
    .map((order) => known.find((one) => one.id === order.id && isOlder(order, one)) ?? order);
};

/** Tells the whole app that the person has placed or changed an order here. */
export const noteOrder = (order: Order, before?: Order) => {
  changed.note(order.id, before, order);
  queryClient.setQueryData<Order[]>(['orders'], (orders) => orders && asChanged(orders));
};
