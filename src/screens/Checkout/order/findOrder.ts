import { isDead, isOrderOf, isSameItem, isUnderWay, keep, settle } from '@/api/checkout/attemptedOrders';
import type { CheckoutItem } from '@/api/checkout/checkoutRecords';
import { type Attempt, sentAttempts, sentHere, type SentItem } from '@/api/checkout/sentPayments';
import { beforeAnotherOrder, type Order } from '@/api/orders/order';
import { ordersClient } from '@/api/orders/ordersClient';
import { WAITS } from '@/api/waits';
import { wasLeftSince } from '@/platform/leaving';
import { withinTime } from '@/utils/withinTime';

import type { PaymentOutcome } from './readAnswer';
import { ORDER_NOT_FOUND, ORDER_UNDER_WAY, ORDER_UNKNOWN, PAYMENT_ERROR_MESSAGE } from './texts';

export const toItems = (items: CheckoutItem[]): SentItem[] =>
  items.map(({ id, description, amount }) => ({ id, description, price: amount }));

/** True if two attempts buy the same thing for the same vehicle. */
const sharesItems = (own: Attempt, { plate, items }: Attempt) =>
  plate === own.plate && items.some((item) => own.items.some((one) => isSameItem(one, item)));

/**
 * True if another attempt may already have bought the same. A debit has an id and can be bought only once. Other things can
 * be bought again, so an order from before this checkout doesn't count.
 */
const mayHaveBoughtSame = (own: Attempt, one: Attempt) =>
  one.startedAt !== own.startedAt &&
  sharesItems(own, one) &&
  (one.madeAt === undefined || one.madeAt >= own.openedAt || one.items.some(({ id }) => id));

/** Returns nothing if the list can't be read. */
const readOrders = async () => {
  try {
    return await withinTime(ordersClient.fetchOrders({ useCase: 'CHECKOUT' }), WAITS.orders);
  } catch {
    return undefined;
  }
};

const idsOf = ({ knownIds, orderId }: Attempt) => (orderId ? [...knownIds, orderId] : knownIds);

const wait = (pause: number) => new Promise((resolve) => setTimeout(resolve, pause));

/** From now on, the attempt counts as sent in all windows. `orders` are the orders from before it. */
const noteSent = (own: Attempt, orders?: Order[]) => {
  const sent = sentAttempts.get();
  // The list may still lack an order that the person already has.
  const known = [...(orders ?? []).map(({ id }) => String(id)), ...sent.flatMap(idsOf)];
  Object.assign(own, { knownIds: [...new Set(known)], hasReadList: Boolean(orders), sentAt: Date.now() });
  // This attempt replaces earlier ones for the same items that led to no order.
  sentAttempts.set([...sent.filter((one) => one.orderId || !sharesItems(own, one)), own]);
  sentHere.set(own);
};

/**
 * The last step before an order is sent. It looks for an order from an earlier attempt for the same items, also from other
 * windows. It returns that order, or says that the result is still unknown. If there is neither, it notes this attempt as
 * sent and returns nothing. Only then may the order be sent.
 */
export const findFormerOrNoteSent = async (own: Attempt): Promise<PaymentOutcome | undefined> => {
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
      noteSent(own, orders);
      return undefined;
    }
    outcome = underWay
      ? unconfirmed(ORDER_UNDER_WAY, underWay.startedAt)
      : unconfirmed(withAdvice(ORDER_UNKNOWN, formers[0]!), formers[0]!.startedAt);
  }
  return outcome;
};

/**
 * Looks for the order of an attempt whose answer got lost. It looks more than once, because a new order may be listed late.
 * If there is none, the person reads `words`: the service's own text, if it sent one.
 */
export const lookForOrder = async (startedAt: number, words?: string): Promise<PaymentOutcome> => {
  let outcome = unconfirmed(ORDER_UNKNOWN, startedAt);
  for (const pause of WAITS.looks) {
    // oxlint-disable-next-line no-await-in-loop -- one look after another is the point
    await wait(pause);
    const askedAt = Date.now();
    // oxlint-disable-next-line no-await-in-loop
    const orders = await readOrders();
    // Another window may have changed the attempt. If another person has signed in meanwhile, it is gone.
    const attempt = sentAttempts.get().find((one) => one.startedAt === startedAt);
    if (!attempt) break;
    const own = orders?.filter((one) => isOrderOf(attempt, one)) ?? [];
    const order = own.find((one) => !isDead(one));
    if (order) return found(order, attempt);

    const isCard = attempt.method === 'CREDIT_CARD';
    // A card's bank takes its time. And whoever left the page meanwhile wasn't there for the answer.
    const isAwaited = isCard || wasLeftSince(attempt.sentAt ?? 0);
    if (!isAwaited && !attempt.isGivenUp) keep({ ...attempt, isGivenUp: true });
    // An order with a refused card may belong to an earlier attempt. So it proves nothing while this attempt is still under
    // way.
    if (isAwaited && isUnderWay(attempt, askedAt)) outcome = unconfirmed(ORDER_UNDER_WAY, startedAt);
    else if (isCard && own.length > 0) return { kind: 'refused', message: PAYMENT_ERROR_MESSAGE, code: 'DENIED' };
    else outcome = unconfirmed(withAdvice(orders ? (words ?? ORDER_NOT_FOUND) : ORDER_UNKNOWN, attempt), startedAt);
  }
  return outcome;
};

const withAdvice = (text: string, { method }: Attempt) => `${text}\n\n${beforeAnotherOrder(method === 'CREDIT_CARD')}`;

/** The person gets this order now, and other windows must know that. */
const found = (order: Order, attempt: Attempt): PaymentOutcome => {
  settle(attempt, order);
  return { kind: 'placed', order, method: attempt.method, isFoundLater: true };
};

/** True if the order was sent, but nobody knows whether it was made. */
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
