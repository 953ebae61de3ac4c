import { createContext, use } from 'react';

import type { Refusal } from './readAnswer';

/** What the steps and sections of a checkout share with the payment. */
export type PaymentFormContextValue = {
  /** An order is being made: buttons wait. */
  isPaying: boolean;
  /**
   * Makes the order of the checkout as it stands, and leads to it, or says why not. Ends when the attempt has ended. A
   * second call meanwhile does nothing.
   */
  processPayment: () => Promise<void>;
  /** Says in the error drawer why something can't be paid. */
  handleCheckoutError: (refusal: Refusal) => void;
  /** Explains something. */
  turnInfoDrawerOn: (title: string, message: string) => void;
  /** Opens what the order holds, or the question of whose the vehicle is. */
  turnDrawerOn: (drawer: 'orderItems' | 'ownerDocument') => void;
};

const doNothing = () => undefined;

export const PaymentFormContext = createContext<PaymentFormContextValue>({
  isPaying: false,
  processPayment: async () => undefined,
  handleCheckoutError: doNothing,
  turnInfoDrawerOn: doNothing,
  turnDrawerOn: doNothing,
});

export const usePaymentFormContext = () => use(PaymentFormContext);
