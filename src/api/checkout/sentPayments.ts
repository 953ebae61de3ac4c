import { reportError } from '@/platform/crashReporter';
import { getMMKVInstance } from '@/platform/fastStore';
import { OPEN_PAYMENTS } from '@/platform/personState';
import { maybeJSONParse } from '@/utils/json';

import type { OrderItem } from '../orders/order';
import type { CheckoutPaymentMethod } from './checkoutRecords';

/** What is bought, as an order lists it. A debit has an id. */
export type SentItem = Pick<OrderItem, 'id' | 'description' | 'price'>;

/** An attempt to pay, as its order could be told from the others. */
export type Attempt = {
  plate: string;
  items: SentItem[];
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
  /** There is no order of it, and the person has read so. */
  isToldLost?: boolean;
};

const A_DAY = 24 * 60 * 60 * 1000;

/**
 * The attempts whose order went out, but for those that were refused. All windows see them, and the device keeps them, for
 * the app may be closed, or the page loaded anew, in the middle of one.
 */
export const sentAttempts = {
  get: () =>
    ((maybeJSONParse(getMMKVInstance().getString(OPEN_PAYMENTS)) ?? []) as Attempt[]).filter(
      ({ startedAt }) => startedAt > Date.now() - A_DAY,
    ),
  set: (attempts: Attempt[]) => write(OPEN_PAYMENTS, JSON.stringify(attempts)),
};

/**
 * The attempt that the checkout of this window has sent, for as long as that is open. Who loads the page anew meanwhile has
 * seen no order yet.
 */
export const sentHere = {
  set: ({ startedAt }: Attempt) => write(SENT_HERE, String(startedAt)),
  forget: () => void getMMKVInstance().remove(SENT_HERE),
  /** Whether there may be an order of it. */
  isOpen: () => {
    const startedAt = getMMKVInstance().getString(SENT_HERE);
    return sentAttempts.get().some((one) => String(one.startedAt) === startedAt && !one.isGivenUp);
  },
};

const SENT_HERE = 'session.sentPayment';

const write = (key: string, value: string) => {
  try {
    getMMKVInstance().set(key, value);
  } catch (error) {
    // A full device says nothing about the order.
    reportError('Erro ao guardar um pagamento em andamento', error);
  }
};
