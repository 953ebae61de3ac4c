import { isPaying } from '@/hooks/checkout/runningPayment';
import { loadNewVersion } from '@/platform/newVersion';
import { store } from '@/store/store';

import { preloadScreen } from './MainStack';

/** From these an order is made. */
const PAYING = ['CheckoutPayment', 'CheckoutConfirmSummary', 'OrderWithoutEmission', 'RefactoredCheckout'];

/**
 * Who has paid sees the order next, and neither an empty page nor a connection that has gone comes in between: what draws it
 * is there before.
 */
export const fetchPaidOrder = (shown = '') => {
  if (PAYING.includes(shown))
    for (const name of ['FinishPendingOrder', 'OrderDetail'] as const) void fetchOrNewVersion(name);
};

/** A new version has taken the file away: the page is loaded anew before the person pays, while it still sells the same. */
const fetchOrNewVersion = async (name: 'FinishPendingOrder' | 'OrderDetail') => {
  const error = await preloadScreen(name);
  if (error) await loadNewVersion(error, () => !isPaying() && store.getState().checkout.type === 'DEBITS');
};
