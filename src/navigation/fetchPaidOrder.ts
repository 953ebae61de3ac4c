import { preloadScreen } from './MainStack';

/** From these an order is made. */
const PAYING = ['CheckoutConfirmSummary', 'OrderWithoutEmission', 'RefactoredCheckout'];

/**
 * Who has paid sees the order next, and neither an empty page nor a connection that has gone comes in between: what draws it
 * is there before.
 */
export const fetchPaidOrder = (shown = '') => {
  if (PAYING.includes(shown))
    for (const name of ['FinishPendingOrder', 'OrderDetail'] as const) void preloadScreen(name);
};
