import { justDone } from '../justDone';
import { lookOnceMore, queryClient } from '../queryClient';
import { findListed, isOlder, type Order, stageOf } from './order';

const changed = justDone<Order>('orders', stageOf, () => lookOnceMore('orders'));

type Schedule = Pick<Order, 'id' | 'orderSchedulerId' | 'isScheduleNew'>;

const schedules = justDone<Schedule>(
  'schedules',
  ({ orderSchedulerId, isScheduleNew }) => orderSchedulerId ?? isScheduleNew,
  () => lookOnceMore('orders'),
);

/** Orders as they are by now: with those that were just placed, and with what became of the others. */
export const asChanged = (answer: Order[]) => {
  // Somebody may have paid in their bank's app. The next list may be older than the one that told it.
  const known = queryClient.getQueryData<Order[]>(['orders']) ?? [];
  const orders = changed.readList(answer, idOf).map((order) => {
    const former = findListed(known, order.id);
    return former && isOlder(order, former) ? former : order;
  });
  const scheduled = schedules.readList(
    orders.map(({ id, orderSchedulerId }) => ({ id, orderSchedulerId })),
    idOf,
  );
  return orders.map((order) => {
    const own = findListed(scheduled, order.id) ?? order;
    // A service may give a new schedule the id of the former one. Only for a moment, that id may be an old answer.
    const isSameId = own.isScheduleNew && order.orderSchedulerId && !schedules.hasChanged(String(order.id), A_MOMENT);
    const { orderSchedulerId, isScheduleNew } = isSameId ? order : own;
    return Object.assign({}, order, { orderSchedulerId, isScheduleNew });
  });
};

const A_MOMENT = 10_000;

const idOf = ({ id }: Pick<Order, 'id'>) => id;

const showChanged = () => queryClient.setQueryData<Order[]>(['orders'], (orders) => orders && asChanged(orders));

/** Tells the whole app that the person has placed or changed an order here. */
export const noteOrder = (order: Order, before?: Order) => {
  changed.note(order.id, before, order);
  showChanged();
};

/** The same for an order whose next instalments were scheduled, or no longer are. */
export const noteSchedule = ({ id, orderSchedulerId }: Order, isScheduled: boolean) => {
  const none = { id, orderSchedulerId: undefined, isScheduleNew: undefined };
  const one = { id, orderSchedulerId, isScheduleNew: !orderSchedulerId };
  if (isScheduled) schedules.note(id, none, one);
  else schedules.note(id, one, none);
  showChanged();
};
