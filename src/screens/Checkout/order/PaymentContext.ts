import { createContext, use } from 'react';

import type { Refusal } from './readAnswer';

/** The parts of the payment that a checkout's steps and sections use. */
export type PaymentFormContextValue = {
  /** True while an order is being placed. Buttons are disabled then. */
  isPaying: boolean;
  /**
   * Places the order for the current checkout. Then it opens the order, or explains why that failed. It ends when the
   * attempt has ended. A second call during that time does nothing.
   */
  processPayment: () => Promise<void>;
  /** Explains in the error drawer why something can't be paid. */
  handleCheckoutError: (refusal: Refusal) => void;
  /** Opens a drawer with an explanation. */
  turnInfoDrawerOn: (title: string, message: string) => void;
  /** Opens the drawer with the order's items, or the question about the vehicle's owner. */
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
