import { getMMKVInstance } from '@/platform/fastStore';
import { OPEN_PAYMENTS } from '@/platform/personState';

import type { OrderItem } from '../orders/order';
import { keepSent, type Sent, sentList } from '../sentList';
import { KEPT } from '../waits';
import type { CheckoutPaymentMethod } from './checkoutRecords';

/** What is bought, as an order lists it. A debit has an id. */
export type SentItem = Pick<OrderItem, 'id' | 'description' | 'price'>;

/** An attempt to pay, as its order could be told from the others. */
export type Attempt = Sent & {
  plate: string;
  items: SentItem[];
  method: CheckoutPaymentMethod;
  /** Centavos. */
  total: number;
  /** When the checkout was opened in which the person pressed. */
  openedAt: number;
  /** When the person pressed. No two attempts share it, not even those of two windows. */
  startedAt: number;
  knownIds: string[];
  /** Its answer got lost, and no bank can be at work on it: another may follow. */
  isGivenUp?: boolean;
  /** Its order, once the person has got it. */
  orderId?: string;
  /** There is no order of it, and the person has read so. */
  isToldLost?: boolean;
};

/** The attempts whose order went out, but for those that were refused. */
export const sentAttempts = sentList<Attempt>(
  OPEN_PAYMENTS,
  ({ startedAt }) => startedAt > Date.now() - KEPT.payment,
  ({ placedAt, ...attempt }: Attempt & { placedAt?: number }) => ({ madeAt: placedAt, ...attempt }),
);

/**
 * The attempt that the checkout of this window has sent, for as long as that is open. Who loads the page anew meanwhile has
 * seen no order yet.
 */
export const sentHere = {
  set: ({ startedAt }: Attempt) => keepSent(SENT_HERE, startedAt),
  forget: () => void getMMKVInstance().remove(SENT_HERE),
  /** Whether there may be an order of it. */
  isOpen: () => {
    const startedAt = getMMKVInstance().getString(SENT_HERE);
    return sentAttempts.get().some((one) => String(one.startedAt) === startedAt && !one.isGivenUp);
  },
};

const SENT_HERE = 'session.sentPayment';
