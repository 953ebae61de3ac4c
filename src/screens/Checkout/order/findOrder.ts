import { type CheckoutPaymentMethod, toPaymentMethodType } from '@/api/checkout/checkoutRecords';
import type { Order } from '@/api/orders/order';
import { ordersClient } from '@/api/orders/ordersClient';
import { personState } from '@/platform/personState';
import { withinTime } from '@/utils/withinTime';

import type { PaymentOutcome } from './readAnswer';
import { ORDER_NOT_FOUND, ORDER_UNKNOWN, PAYMENT_ERROR_MESSAGE } from './texts';
import { WAITS } from './waits';

/** An attempt as its order could be told from the others. */
export type Attempt = {
  /** The orders that were there before; nothing where they couldn't be read. */
  knownIds?: string[];
  startedAt: number;
  plate: string;
  method: CheckoutPaymentMethod;
  /** Centavos. */
  total: number;
};

/** The last attempt whose answer got lost, until its order is found or another one made: its order may still turn up. */
const unsettled = personState<{ attempt?: Attempt }>(() => ({}));

export const settle = () => unsettled.set({});

const fetchOrders = () => withinTime(ordersClient.fetchOrders({ useCase: 'CHECKOUT' }), WAITS.orders);

export const readOrderIds = async () => {
  try {
    return (await fetchOrders()).map(({ id }) => String(id));
  } catch {
    return undefined;
  }
};

/** Looks for the order of an attempt whose answer got lost, more than once: it may take a moment to be listed. */
export const lookForOrder = async (attempt: Attempt): Promise<PaymentOutcome> => {
  unsettled.set({ attempt });
  let canRead = false;
  for (const pause of WAITS.looks) {
    // oxlint-disable-next-line no-await-in-loop -- one look after another is the point
    const found = await lookOnce(attempt, pause);
    if (found.outcome) return found.outcome;
    canRead = found.canRead;
  }
  return notFound(canRead);
};

/** Before another attempt: the order of the former one may be there by now. Nothing is paid while nobody can tell. */
export const lookForFormerOrder = async (): Promise<PaymentOutcome | undefined> => {
  const { attempt } = unsettled.get();
  if (!attempt) return undefined;
  const { outcome, canRead } = await lookOnce(attempt);
  return outcome ?? (canRead ? undefined : notFound(false));
};

const lookOnce = async (attempt: Attempt, pause = 0) => {
  if (pause > 0) await new Promise((resolve) => setTimeout(resolve, pause));
  try {
    const order = (await fetchOrders()).find((one) => isOf(attempt, one));
    if (order) settle();
    return { canRead: true, outcome: order && outcomeOf(order, attempt.method) };
  } catch {
    return { canRead: false };
  }
};

/** What a service leaves out tells nothing against it. */
const isOf = ({ knownIds, startedAt, plate, method, total }: Attempt, order: Order) =>
  (knownIds ? !knownIds.includes(String(order.id)) : Date.parse(order.created_at ?? '') > startedAt - CLOCKS_DIFFER) &&
  order.license_plate === plate &&
  [undefined, toPaymentMethodType[method]].includes(order.payment_method) &&
  (order.total_price ?? total) === total;

const CLOCKS_DIFFER = 120_000;

/** An order whose card was refused is listed, too. */
const outcomeOf = (order: Order, method: CheckoutPaymentMethod): PaymentOutcome =>
  order.status === 'CANCELADO' || order.payment_status === 'DENIED'
    ? { kind: 'refused', message: PAYMENT_ERROR_MESSAGE, code: 'DENIED' }
    : { kind: 'placed', order, method, isFoundLater: true };

const notFound = (canRead: boolean): PaymentOutcome => ({
  kind: 'refused',
  message: canRead ? ORDER_NOT_FOUND : ORDER_UNKNOWN,
  code: 'ORDER_UNCONFIRMED',
  name: 'O serviço não respondeu se o pedido foi feito',
  http: 'NONE',
});
