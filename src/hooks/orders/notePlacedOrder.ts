import { markDebits } from '@/api/debits/debitsInProcess';
import { noteOrder } from '@/api/orders/changedOrders';
import { type Order, paidDebits } from '@/api/orders/order';
import { readOrders } from '@/api/orders/ordersClient';
import { fetchAnnounced } from '@/push/fetchAnnounced';

/** Tells the whole app about an order that was just placed. It also changes what the vehicle owes. */
export const notePlacedOrder = (answer: Order) => {
  const [order] = readOrders([answer]);
  if (order) {
    noteOrder(order);
    markDebits(paidDebits(order), true);
  }
  // The order may include an assistance plan.
  for (const name of ['orders', 'vehicleDebits', 'vehicleLicensingInfos', 'vehicleAssist'] as const) {
    void fetchAnnounced(name);
  }
};
