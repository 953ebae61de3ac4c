import { logEvent } from '@/analytics/analytics';
import { type CheckoutItem, type CheckoutPaymentMethod, toPaymentMethodType } from '@/api/checkout/checkoutRecords';
import type { Order, OrderItem } from '@/api/orders/order';
import { ordersClient } from '@/api/orders/ordersClient';
import { reportError } from '@/platform/crashReporter';
import { getMMKVInstance } from '@/platform/fastStore';
import { OPEN_PAYMENTS } from '@/platform/personState';
import { maybeJSONParse } from '@/utils/json';
import { withinTime } from '@/utils/withinTime';

import type { PaymentOutcome } from './readAnswer';
import { ORDER_NOT_FOUND, ORDER_UNDER_WAY, ORDER_UNKNOWN, PAYMENT_ERROR_MESSAGE } from './texts';
import { WAITS } from './waits';

/** What is bought, as an order lists it. A debit has an id. */
type Item = Pick<OrderItem, 'id' | 'description' | 'price'>;

/** An attempt as its order could be told from the others. */
export type Attempt = {
  plate: string;
  items: Item[];
  method: CheckoutPaymentMethod;
  /** Centavos. */
  total: number;
  /** When the checkout was opened in which the person pressed. */
  openedAt: number;
  /** When the person pressed. No two attempts share it, not even those of two windows. */
  startedAt: number;
  /** When its order went out. */
  sentAt?: number;
  /** Orders that aren't its own. Where the list couldn't be read before, there may be more of them. */
  knownIds: string[];
  hasReadList?: boolean;
  /** Its answer got lost, and no bank can be at work on it: another may follow. */
  isGivenUp?: boolean;
  /** Its order, and when the person got it. */
  orderId?: string;
  placedAt?: number;
};

const A_DAY = 24 * 60 * 60 * 1000;

/**
 * The attempts whose order went out, but for those that were refused. All windows see them, and the device keeps them, for
 * the app may be closed, or the page loaded anew, in the middle of one.
 */
const sentAttempts = {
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

const keep = (attempt: Attempt) => sentAttempts.set([...withoutAttempt(attempt), attempt]);

/** There is no order of it, and there will be none. */
export const closeAttempt = (attempt: Attempt) => sentAttempts.set(withoutAttempt(attempt));

const withoutAttempt = ({ startedAt }: Attempt) => sentAttempts.get().filter((one) => one.startedAt !== startedAt);

/** The person has the order of this attempt. Whoever gets it first tells of the purchase, once. */
export const settle = (attempt: Attempt, { id, payment_method: method, total_price: revenue }: Order) => {
  const orderId = String(id);
  const isTold = sentAttempts.get().some((one) => one.orderId === orderId);
  if (!isTold) logEvent('PURCHASE', { method, orderId: id, revenue });
  const others = withoutAttempt(attempt);
  for (const { knownIds } of others) knownIds.push(orderId);
  // Where the list is late to show it, no other window shall take it for lost.
  sentAttempts.set([...others, { ...attempt, orderId, placedAt: attempt.placedAt ?? Date.now(), isGivenUp: false }]);
};

export const toItems = (items: CheckoutItem[]): Item[] =>
  items.map(({ id, description, amount }) => ({ id, description, price: amount }));

const isSameItem = (one: Item, other: Item) =>
  one.id && other.id
    ? String(one.id) === String(other.id)
    : one.description === other.description && one.price === other.price;

/** Of two attempts for one vehicle, whether anything is bought in both. */
const sharesItems = (own: Attempt, { plate, items }: Attempt) =>
  plate === own.plate && items.some((item) => own.items.some((one) => isSameItem(one, item)));

/**
 * One that may have bought, or be buying, the same. A debit is bought once; of anything else, what was placed before this
 * checkout was opened is another purchase.
 */
const mayHaveBoughtSame = (own: Attempt, one: Attempt) =>
  one.startedAt !== own.startedAt &&
  sharesItems(own, one) &&
  (one.placedAt === undefined || one.placedAt >= own.openedAt || one.items.some(({ id }) => id));

/** Nothing where they can't be read. */
const readOrders = async () => {
  try {
    return await withinTime(ordersClient.fetchOrders({ useCase: 'CHECKOUT' }), WAITS.orders);
  } catch {
    return undefined;
  }
};

const idsOf = ({ knownIds, orderId }: Attempt) => (orderId ? [...knownIds, orderId] : knownIds);

const wait = (pause: number) => new Promise((resolve) => setTimeout(resolve, pause));

/**
 * The last step before an order goes out: gives the order of a former attempt at the same, one from another window included,
 * or says that nobody can tell yet. Only where there is neither the attempt counts as sent, at once for all windows.
 */
export const findFormerOrder = async (own: Attempt): Promise<PaymentOutcome | undefined> => {
  let outcome: PaymentOutcome | undefined;
  for (const pause of WAITS.looks) {
    // oxlint-disable-next-line no-await-in-loop -- one look after another is the point
    await wait(pause);
    const askedAt = Date.now();
    // oxlint-disable-next-line no-await-in-loop
    const orders = await readOrders();
    const formers = sentAttempts.get().filter((one) => mayHaveBoughtSame(own, one));
    for (const former of formers) {
      const order = orders?.find((one) => isOrderOf(former, one) && !isDead(one));
      if (order) return found(order, former);
    }
    const isGone = ({ orderId }: Attempt) => orders?.some(({ id }) => String(id) === orderId);
    const underWay = formers.find((one) => !isGone(one) && isUnderWay(one, askedAt));
    if (!underWay && (orders || formers.length === 0)) {
      const sent = sentAttempts.get();
      // One that somebody got may not be listed yet.
      const known = [...(orders ?? []).map(({ id }) => String(id)), ...sent.flatMap(idsOf)];
      Object.assign(own, { knownIds: [...new Set(known)], hasReadList: Boolean(orders), sentAt: Date.now() });
      // It takes the place of whatever was tried in vain before it.
      sentAttempts.set([...sent.filter((one) => one.orderId || !sharesItems(own, one)), own]);
      return undefined;
    }
    outcome = underWay
      ? unconfirmed(ORDER_UNDER_WAY, underWay.startedAt)
      : unconfirmed(ORDER_UNKNOWN, formers[0]!.startedAt);
  }
  return outcome;
};

/**
 * Looks for the order of an attempt whose answer got lost, more than once: it may take a moment to be listed. What the
 * service said in place of an answer shows where there is none.
 */
export const lookForOrder = async (startedAt: number, words?: string): Promise<PaymentOutcome> => {
  let outcome = unconfirmed(ORDER_UNKNOWN, startedAt);
  for (const pause of WAITS.looks) {
    // oxlint-disable-next-line no-await-in-loop -- one look after another is the point
    await wait(pause);
    const askedAt = Date.now();
    // oxlint-disable-next-line no-await-in-loop
    const orders = await readOrders();
    // As all windows know it by now. Whoever has signed in meanwhile has other orders.
    const attempt = sentAttempts.get().find((one) => one.startedAt === startedAt);
    if (!attempt) break;
    const own = orders?.filter((one) => isOrderOf(attempt, one)) ?? [];
    const order = own.find((one) => !isDead(one));
    if (order) return found(order, attempt);

    const isCard = attempt.method === 'CREDIT_CARD';
    if (!isCard && !attempt.isGivenUp) keep({ ...attempt, isGivenUp: true });
    // A refused card may be that of an earlier attempt, listed late.
    if (isCard && isUnderWay(attempt, askedAt)) outcome = unconfirmed(ORDER_UNDER_WAY, startedAt);
    else if (isCard && own.length > 0) return { kind: 'refused', message: PAYMENT_ERROR_MESSAGE, code: 'DENIED' };
    else outcome = unconfirmed(orders ? (words ?? ORDER_NOT_FOUND) : ORDER_UNKNOWN, startedAt);
  }
  return outcome;
};

/** Until then, that its order isn't in the list says nothing. */
const isUnderWay = ({ isGivenUp, sentAt = 0, placedAt = sentAt }: Attempt, askedAt: number) =>
  !isGivenUp && Math.abs(askedAt - placedAt) < WAITS.underWay;

/** What a service leaves out tells nothing against it. */
const isOrderOf = (attempt: Attempt, order: Order) => {
  const { orderId, knownIds, hasReadList, startedAt, plate, items, method, total } = attempt;
  if (orderId) return String(order.id) === orderId;
  const { order_items: listed = [], created_at = '', total_price = total } = order;
  return (
    [plate, ''].includes(order.license_plate) &&
    [undefined, toPaymentMethodType[method]].includes(order.payment_method) &&
    (listed.length === 0 ||
      (listed.length === items.length && items.every((item) => listed.some((one) => isSameItem(one, item))))) &&
    !knownIds.includes(String(order.id)) &&
    (hasReadList || (Date.parse(created_at) > startedAt - CLOCKS_DIFFER && total_price === total))
  );
};

/** Many a phone's clock was set by hand, in another time zone. */
const CLOCKS_DIFFER = 3 * 60 * 60 * 1000;

/** An order whose card was refused is listed, too, and so is one that nobody paid in time, or that was all paid back. */
const isDead = ({ status, payment_status = '', refunds = [] }: Order) =>
  status === 'CANCELADO' ||
  ['DENIED', 'EXPIRED'].includes(payment_status) ||
  refunds.some(({ refundType }) => refundType === 'TOTAL');

/** The person gets it now: other windows shall know. */
const found = (order: Order, attempt: Attempt): PaymentOutcome => {
  settle(attempt, order);
  return { kind: 'placed', order, method: attempt.method, isFoundLater: true };
};

/** Its order went out, and nobody has said what became of it. */
export const isUnconfirmed = (outcome: PaymentOutcome) =>
  outcome.kind === 'refused' && outcome.lostAttempt !== undefined;

const unconfirmed = (message: string, lostAttempt: number): PaymentOutcome => ({
  kind: 'refused',
  message,
  code: 'ORDER_UNCONFIRMED',
  name: 'O serviço não respondeu se o pedido foi feito',
  http: 'NONE',
  lostAttempt,
});
