import { type CheckoutItem, type CheckoutPaymentMethod, toPaymentMethodType } from '@/api/checkout/checkoutRecords';
import type { Order } from '@/api/orders/order';
import { ordersClient } from '@/api/orders/ordersClient';
import { reportError } from '@/platform/crashReporter';
import { getMMKVInstance } from '@/platform/fastStore';
import { OPEN_PAYMENTS } from '@/platform/personState';
import { maybeJSONParse } from '@/utils/json';
import { withinTime } from '@/utils/withinTime';

import type { PaymentOutcome } from './readAnswer';
import { ORDER_NOT_FOUND, ORDER_UNKNOWN, PAYMENT_ERROR_MESSAGE } from './texts';
import { WAITS } from './waits';

/** What is bought, as an attempt names it. */
type Sale = { plate: string; items: string[] };

/** An attempt as its order could be told from the others. */
export type Attempt = Sale & {
  /** The orders that aren't its own; nothing where those before it couldn't be read. */
  knownIds?: string[];
  /** When the person pressed. No two attempts share it. */
  startedAt: number;
  /** When its order went out, and when the person got it. */
  sentAt?: number;
  placedAt?: number;
  method: CheckoutPaymentMethod;
  /** Centavos. */
  total: number;
};

const A_DAY = 24 * 60 * 60 * 1000;

/**
 * The attempts of which nobody has said yet how they ended: their orders may still turn up. The device keeps them, for the
 * app may be closed, or the page loaded anew, in the middle of one.
 */
const openAttempts = {
  get: () =>
    ((maybeJSONParse(getMMKVInstance().getString(OPEN_PAYMENTS)) ?? []) as Attempt[]).filter(
      ({ startedAt }) => startedAt > Date.now() - A_DAY,
    ),
  set: (attempts: Attempt[]) => {
    try {
      getMMKVInstance().set(OPEN_PAYMENTS, JSON.stringify(attempts));
    } catch (error) {
      // A full device says nothing about the order.
      reportError('Erro ao guardar um pagamento em andamento', error);
    }
  },
};

const isOpen = ({ startedAt }: Attempt) => openAttempts.get().some((one) => one.startedAt === startedAt);

/** From the press on, so that another window knows of it; once more as its order goes out. */
export const openAttempt = (attempt: Attempt) => openAttempts.set([...withoutAttempt(attempt), attempt]);

/** There is no order of it, and there will be none. */
export const closeAttempt = (attempt: Attempt) => openAttempts.set(withoutAttempt(attempt));

const withoutAttempt = ({ startedAt }: Attempt) => openAttempts.get().filter((one) => one.startedAt !== startedAt);

/** The person has their order of this. Attempts at something else stay open. */
export const settle = ({ id }: Order, attempt: Attempt) => {
  const others = openAttempts.get().filter((one) => !isAbout(attempt, one));
  for (const { knownIds } of others) knownIds?.push(String(id));
  // Another window may be about to pay the same.
  openAttempts.set([...others, { ...attempt, placedAt: Date.now() }]);
};

const isAbout = (sale: Sale, { plate, items }: Sale) =>
  plate === sale.plate && items.some((item) => sale.items.includes(item));

/** One that may have bought, or be buying, the same. What was placed before the person pressed is another purchase. */
const isFormer = (own: Attempt, one: Attempt) =>
  isAbout(own, one) &&
  one.startedAt < own.startedAt &&
  (one.placedAt ? one.placedAt > own.startedAt : Boolean(one.sentAt) || isUnderWay(one));

export const idsOfItems = (items: CheckoutItem[]) => items.map(({ id, description }) => String(id ?? description));

/** Nothing where they can't be read. */
const readOrders = async () => {
  try {
    return await withinTime(ordersClient.fetchOrders({ useCase: 'CHECKOUT' }), WAITS.orders);
  } catch {
    return undefined;
  }
};

/** Looks for the order of an attempt whose answer got lost, more than once: it may take a moment to be listed. */
export const lookForOrder = async (attempt: Attempt): Promise<PaymentOutcome> => {
  let orders: Order[] | undefined;
  for (const pause of WAITS.looks) {
    // oxlint-disable-next-line no-await-in-loop -- one look after another is the point
    await wait(pause);
    // Whoever has signed in meanwhile has other orders.
    if (!isOpen(attempt)) break;
    // oxlint-disable-next-line no-await-in-loop
    orders = await readOrders();
    const order = orders && orderOf(attempt, orders);
    if (!order) continue;
    if (!isDead(order)) return found(order, attempt);
    closeAttempt(attempt);
    return { kind: 'refused', message: PAYMENT_ERROR_MESSAGE, code: 'DENIED' };
  }
  return notFound(Boolean(orders));
};

const wait = (pause: number) => new Promise((resolve) => setTimeout(resolve, pause));

/**
 * Before something is paid: the order of a former attempt at it may be there by now, one from another window included.
 * Nothing is paid while nobody can tell. Gives the orders that there are, where they can be read.
 */
export const findFormerOrder = async (own: Attempt): Promise<{ outcome?: PaymentOutcome; orders?: Order[] }> => {
  const orders = await readOrders();
  const attempts = openAttempts.get().filter((one) => isFormer(own, one));
  if (attempts.length > 0 && !orders) return { outcome: notFound(false) };
  for (const attempt of attempts) {
    const order = orderOf(attempt, orders!);
    if (order && !isDead(order)) return { outcome: found(order, attempt) };
    if (order) closeAttempt(attempt);
  }
  if (!attempts.some((attempt) => isOpen(attempt) && isUnderWay(attempt))) return { orders };
  await wait(WAITS.nextLook);
  return findFormerOrder(own);
};

/**
 * The order of a card is only listed once its bank has answered: until then, that it isn't there says nothing. Nor does it
 * while another window is about to send it.
 */
const isUnderWay = ({ method, startedAt, sentAt = startedAt, placedAt }: Attempt) =>
  (method === 'CREDIT_CARD' || placedAt !== undefined) && Math.abs(Date.now() - (placedAt ?? sentAt)) < WAITS.bank;

/** A dead one may be that of an earlier attempt, listed late: one that lives comes first. */
const orderOf = (attempt: Attempt, orders: Order[]) => {
  const own = attempt.sentAt ? orders.filter((order) => isOf(attempt, order)) : [];
  return own.find((order) => !isDead(order)) ?? own[0];
};

/** What a service leaves out tells nothing against it. */
const isOf = ({ knownIds, startedAt, plate, method, total }: Attempt, order: Order) =>
  [plate, ''].includes(order.license_plate) &&
  [undefined, toPaymentMethodType[method]].includes(order.payment_method) &&
  (knownIds
    ? !knownIds.includes(String(order.id))
    : Date.parse(order.created_at ?? '') > startedAt - CLOCKS_DIFFER && (order.total_price ?? total) === total);

/** Many a phone's clock was set by hand, in another time zone. */
const CLOCKS_DIFFER = 3 * 60 * 60 * 1000;

/** An order whose card was refused is listed, too, and so is one that nobody paid in time. */
const isDead = ({ status, payment_status = '' }: Order) =>
  status === 'CANCELADO' || ['DENIED', 'EXPIRED'].includes(payment_status);

const found = (order: Order, { method }: Attempt): PaymentOutcome => ({
  kind: 'placed',
  order,
  method,
  isFoundLater: true,
});

const UNCONFIRMED = 'ORDER_UNCONFIRMED';

/** Its order went out, and nobody has said what became of it. */
export const isUnconfirmed = ({ sentAt }: Attempt, outcome: PaymentOutcome) =>
  sentAt !== undefined && outcome.kind === 'refused' && outcome.code === UNCONFIRMED;

const notFound = (canRead: boolean): PaymentOutcome => ({
  kind: 'refused',
  message: canRead ? ORDER_NOT_FOUND : ORDER_UNKNOWN,
  code: UNCONFIRMED,
  name: 'O serviço não respondeu se o pedido foi feito',
  http: 'NONE',
});
