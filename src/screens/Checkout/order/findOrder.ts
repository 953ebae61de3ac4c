import { isDead, isOrderOf, isSameItem, isUnderWay, keep, settle } from '@/api/checkout/attemptedOrders';
import type { CheckoutItem } from '@/api/checkout/checkoutRecords';
import { type Attempt, sentAttempts, sentHere, type SentItem } from '@/api/checkout/sentPayments';
import type { Order } from '@/api/orders/order';
import { ordersClient } from '@/api/orders/ordersClient';
import { WAITS } from '@/api/waits';
import { withinTime } from '@/utils/withinTime';

import type { PaymentOutcome } from './readAnswer';
import { ORDER_NOT_FOUND, ORDER_UNDER_WAY, ORDER_UNKNOWN, PAYMENT_ERROR_MESSAGE } from './texts';

export const toItems = (items: CheckoutItem[]): SentItem[] =>
  items.map(({ id, description, amount }) => ({ id, description, price: amount }));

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
  (one.madeAt === undefined || one.madeAt >= own.openedAt || one.items.some(({ id }) => id));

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
      sentHere.set(own);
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
