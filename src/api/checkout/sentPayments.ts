import { getMMKVInstance } from '@/platform/fastStore';
import { OPEN_PAYMENTS } from '@/platform/personState';

import type { OrderItem } from '../orders/order';
import { keepSent, type Sent, sentList } from '../sentList';
import { KEPT } from '../waits';
import type { CheckoutPaymentMethod } from './checkoutRecords';

/** What is bought, as an order lists it. A debit has an id. */
export type SentItem = Pick<OrderItem, 'id' | 'description' | 'price'>;

/** An attempt to pay, with all that is needed to find its order in the list. */
export type Attempt = Sent & {
  plate: string;
  items: SentItem[];
  method: CheckoutPaymentMethod;
  /** Centavos. */
  total: number;
  /** When the person opened the checkout. */
  openedAt: number;
  /** When the person pressed. It serves as the attempt's id: no two are the same, even in two windows. */
  startedAt: number;
  knownIds: string[];
  /** Its answer got lost, and no bank is still working on it. The person may try again. */
  isGivenUp?: boolean;
  /** The id of its order, once the person has that. */
  orderId?: string;
  /** It led to no order, and the person has read that. */
  isToldLost?: boolean;
};

/** The attempts that were sent, without those that were refused. */
export const sentAttempts = sentList<Attempt>(
  OPEN_PAYMENTS,
  ({ startedAt }) => startedAt > Date.now() - KEPT.payment,
  ({ placedAt, ...attempt }: Attempt & { placedAt?: number }) => ({ madeAt: placedAt, ...attempt }),
);

/**
 * The attempt that this window's checkout has sent. It is kept while the checkout is open. After a reload it tells that the
 * person may have an order that they haven't seen.
 */
export const sentHere = {
  set: ({ startedAt }: Attempt) => keepSent(SENT_HERE, startedAt),
  forget: () => void getMMKVInstance().remove(SENT_HERE),
  /** Whether it may have led to an order. */
  isOpen: () => {
    const startedAt = getMMKVInstance().getString(SENT_HERE);
    return sentAttempts.get().some((one) => String(one.startedAt) === startedAt && !one.isGivenUp);
  },
};

const SENT_HERE = 'session.sentPayment';
