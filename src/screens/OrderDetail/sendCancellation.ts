/*
 * Sends a cancellation through changeOrFind, with findEnd to read the order's real state, and
 * turns the outcome into one of four results. Only 'cancelled' is written down locally; an error
 * is reported and the orders are fetched anew.
 */
import { markDebits } from '@/api/debits/debitsInProcess';
import { noteOrder } from '@/api/orders/changedOrders';
import { type Order, paidDebits } from '@/api/orders/order';
import { ordersClient } from '@/api/orders/ordersClient';
import { changeOrFind, NotKnownYet } from '@/api/sendOrFind';
import { readOrder } from '@/hooks/orders/readOrder';
import { reportError } from '@/platform/crashReporter';
import { fetchAnnounced } from '@/push/fetchAnnounced';

/** The result of the cancellation. If the order was paid meanwhile, it can't be cancelled. */
export type Cancellation = 'cancelled' | 'paid' | 'refused' | 'unknown';

/** Cancels an order, and updates the list at once. */
export const sendCancellation = async (order: Order): Promise<Cancellation> => {
  const send = async (): Promise<Cancellation> => {
    await ordersClient.cancelOrder(order.id, { useCase: 'CANCEL_ORDER' });
    return 'cancelled';
  };
  const findEnd = async () => {
    const current = await readOrder(order.id);
    if (current?.status === 'CANCELADO') return 'cancelled';
    // Undefined means that the order shows neither end.
    return current && isPaid(current) ? 'paid' : undefined;
  };
  try {
    const end = await changeOrFind(send, findEnd);
    if (end === 'cancelled') writeDown(order);
    return end;
  } catch (error) {
    reportError(`Error canceling order ${order.id}`, error);
    void fetchAnnounced('orders');
    // NotKnownYet leaves the outcome open, so it must not pass for a refusal.
    return error instanceof NotKnownYet ? 'unknown' : 'refused';
  }
};

/**
 * Works by exclusion: a status not listed here counts as paid, and a missing one as unpaid.
 */
const isPaid = ({ payment_status = '' }: Order) => !['', 'PENDING', 'DENIED', 'EXPIRED'].includes(payment_status);

const writeDown = (order: Order) => {
  noteOrder({ ...order, status: 'CANCELADO', on_going: false, isCancelable: false }, order);
  // The order's debits can be paid again.
  markDebits(paidDebits(order), false);
  // Not awaited, so the result doesn't have to wait for the lists.
  void fetchAnnounced('orders');
  void fetchAnnounced('vehicleDebits');
};
