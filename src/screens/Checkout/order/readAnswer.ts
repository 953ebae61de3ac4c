import type { CheckoutPaymentMethod } from '@/api/checkout/checkoutRecords';
import type { Order } from '@/api/orders/order';
import { CustomErrsInCheckoutPayment } from '@/api/serviceEnums';
import { isObject } from '@/store/checkout/deeplyMergeObjects';

import { GATEWAY_ERROR_MESSAGE, PAYMENT_ERROR_MESSAGE, paymentMethodErrorMessageDefault } from './texts';

/** The result of an attempt to pay. */
export type PaymentOutcome =
  | {
      kind: 'placed';
      order: Order;
      method: CheckoutPaymentMethod;
      partnerPage?: string;
      /** The answer got lost, but the order was found in the list. */
      isFoundLater?: boolean;
    }
  /** The document can't be issued because of blocks. The order can be placed without it. */
  | { kind: 'withoutEmission'; description: string }
  | ({ kind: 'refused' } & Refusal)
  /** Nobody knows whether there is an order now. `words` is the service's text, if it sent one. */
  | { kind: 'unclear'; words?: string };

export type Refusal = {
  /** The text for the person. */
  message: string;
  code?: string;
  /** The error's name for the analytics. */
  name?: string;
  http?: string;
  /** True if the app's data about the person, the debits and the vehicle are outdated. */
  shouldRefreshApp?: boolean;
  /** The `startedAt` of an attempt whose order may still appear. */
  lostAttempt?: number;
  /** The document can't be issued because of blocks. The checkout on one page doesn't offer the licensing without it. */
  isBlocked?: boolean;
};

type Answer = { status: number; data: unknown };

/**
 * Reads the checkout service's answer about an order. `answer` is missing if it got lost. Only a clear yes counts as an
 * order, and only a clear no as a refusal. Everything else is unclear.
 */
export const readAnswer = (
  answer: Answer | undefined,
  method: CheckoutPaymentMethod,
  isInSteps: boolean,
): PaymentOutcome => {
  if (!answer) return { kind: 'unclear' };
  const isCard = method === 'CREDIT_CARD';
  const { status, data } = answer;
  const http = String(status);
  const body = recordOf(data);
  const response = recordOf(body.response);
  const error = recordOf(body.error);
  const order = recordOf(response.order);
  const isRejected = response.status === 'rejected';
  // The sign-in may have expired after the request to the bank, so the card may have been charged.
  const isSignInRefused = isCard && status === 401;
  const isRefused = isRejected || WRONG_PAPERS.includes(String(body.code)) || (isReason(error) && !isSignInRefused);
  const unclear = { kind: 'unclear', words: textOf(body.user_error_msg) } as const;

  if (status < 300 && !isRejected) {
    const isPlaced = Boolean(order.id) && (!isCard || response.status === 'approved');
    if (isPlaced && !isRefused) {
      return { kind: 'placed', order: order as Order, method, partnerPage: textOf(response.redirect) };
    }
    if (order.id || !isRefused) return unclear;
  }
  if ((status >= 500 || status === 408 || isSignInRefused) && !isRefused) return unclear;

  const said = isRejected ? response : error;
  const suggestion = textOf(said.suggestedMessage) ?? textOf(said.suggested_message);
  const isBlocked = said.name === BLOCKED;
  if (isInSteps && isBlocked) return { kind: 'withoutEmission', description: suggestion ?? '' };
  return {
    kind: 'refused',
    message:
      textOf(said.refusal_message) ??
      suggestion ??
      textOf(body.user_error_msg) ??
      (isRejected ? PAYMENT_ERROR_MESSAGE : isCard ? GATEWAY_ERROR_MESSAGE : paymentMethodErrorMessageDefault),
    code: textOf(said.code) ?? textOf(body.code) ?? 'NONE',
    name: textOf(said.name),
    http,
    shouldRefreshApp: said.should_refresh_app === true,
    isBlocked,
  };
};

/** True if the error has a reason from the service. A gateway's own error has only a number and a text for developers. */
const isReason = ({ name, code, suggestedMessage, suggested_message }: Record<string, unknown>) =>
  Boolean(textOf(name) ?? textOf(suggestedMessage) ?? textOf(suggested_message)) || typeof code === 'string';

/** With these codes, no order was made, whatever the status is. */
const WRONG_PAPERS = ['WRONG_OWNER_CPF', 'WRONG_INPUT_RENAVAM'];

const BLOCKED = CustomErrsInCheckoutPayment.VEHICLE_HAS_BLOCKS_BUT_ALLOW_LICENCIAMENT0_SEM_ECRLV_ERROR;

export const recordOf = (value: unknown): Record<string, unknown> => (isObject(value) ? value : {});

/** An empty text counts as missing. */
const textOf = (value: unknown) =>
  (typeof value === 'string' && value.trim()) || typeof value === 'number' ? String(value) : undefined;
