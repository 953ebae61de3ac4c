import { getMMKVInstance } from '@/platform/fastStore';
import { isOwn, person } from '@/platform/kept';
import { OPEN_PAYMENTS } from '@/platform/personState';

import type { OrderItem } from '../orders/order';
import { keepSent, type Sent, sentList } from '../sentList';
import { KEPT } from '../waits';
import type { CheckoutPaymentMethod } from './checkoutRecords';

/** A bought item, in the same form as in an order. A debit has an id. */
export type SentItem = Pick<OrderItem, 'id' | 'description' | 'price'>;

/** An attempt to pay, with all data to find its order in the list. */
export type Attempt = Sent & {
  plate: string;
  items: SentItem[];
  method: CheckoutPaymentMethod;
  /** In centavos. */
  total: number;
  /** When the person opened the checkout. */
  openedAt: number;
  /** When the person pressed the button. This is also the attempt's id, because it is unique, even with two windows. */
  startedAt: number;
  knownIds: string[];
  /** Its answer got lost, and nobody is still working on it. The person may try again. */
  isGivenUp?: boolean;
  /** The order's id, once the person has the order. */
  orderId?: string;
  /** There is no order for it, and the person has read that. */
  isToldLost?: boolean;
};

const all = sentList<Attempt>(
  OPEN_PAYMENTS,
  ({ startedAt }) => startedAt + KEPT.payment,
  ({ placedAt, ...attempt }: Attempt & { placedAt?: number }) => ({
    madeAt: placedAt,
    ...attempt,
    userId: attempt.userId ?? person.id,
  }),
);

/** This person's sent attempts, except the refused ones. If they leave, a late answer can't bring theirs back. */
export const sentAttempts = {
  get: () => all.get().filter(isOwn),
  set: (own: Attempt[]) => all.set([...all.get().filter((one) => !isOwn(one)), ...own.filter(isOwn)]),
};

/**
 * The attempt that this window's checkout has sent. It is stored while the checkout is open. After a reload, it shows that
 * the person may have an order that they haven't seen.
 */
export const sentHere = {
  set: ({ startedAt }: Attempt) => keepSent(SENT_HERE, startedAt),
  forget: () => void getMMKVInstance().remove(SENT_HERE),
  /** True if the attempt may have led to an order. */
  isOpen: () => {
    const startedAt = getMMKVInstance().getString(SENT_HERE);
    return sentAttempts.get().some((one) => String(one.startedAt) === startedAt && !one.isGivenUp);
  },
};

const SENT_HERE = 'session.window.sentPayment';
