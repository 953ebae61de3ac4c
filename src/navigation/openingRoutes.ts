import { sentHere } from '@/api/checkout/sentPayments';
import { readAwaitedCode } from '@/hooks/signIn/awaitedCode';
import { getSignUpStage } from '@/hooks/signUp/getSignUpStage';
import { keepSelection } from '@/screens/Checkout/state/keptSelection';
import type { StartRoute } from '@/startup/startRoute';
import { store } from '@/store/store';
import { setDeepLink } from '@/store/ui/ui';

import { readPath } from './linking';
import { reloadedPlace, routeOf, routesInApp, standingPlace } from './places';
import type { MainRoute } from './routes';

/**
 * The routes on which a start ends. These are the route that the start decided on, and the screen that the page's address
 * names if this person may see it. A screen that they can't see yet waits until they are in the app. Only a checkout that was
 * left here doesn't: without the selection, which ended with the sign-in, it would sell other debits.
 */
export const openingRoutes = (decided: StartRoute, address?: string) => {
  const path = address && readPath(address);
  if (!path) return [decided];
  if (__DEV__ && path === 'Gallery') return [{ name: path }];

  if (decided.name === 'TabOutlet') {
    const place = leavesPaidCheckout(path) ? 'OrdersList' : reloadedPlace(path, 'inApp');
    return place && place !== 'Home' ? routesInApp(place) : [decided];
  }

  const stage = getSignUpStage() === 'signedOut' ? 'signedOut' : 'signingUp';
  const place = decided.name === 'CrlvOffline' ? undefined : reloadedPlace(path, stage);
  if (place) {
    const route = routeOf(place);
    const opened = stage === 'signingUp' || route.name === decided.name ? [route] : [decided, route];
    return path === 'LoginSMSCode' && isCodeAwaited() ? [...opened, { name: path }] : opened;
  }
  const isLeftCheckout = isCheckout(path) && isOwnEntry();
  if (path !== 'Home' && !isLeftCheckout && standingPlace(path, 'inApp')) store.dispatch(setDeepLink(path));
  return [decided];
};

/** The navigation marks its entries in the browser's history. A page that a link has just opened has no mark. */
const isOwnEntry = () => Boolean((globalThis.history?.state as { id?: string } | null)?.id);

const isCodeAwaited = () => {
  const phone = readAwaitedCode();
  if (phone) store.dispatch({ type: 'GENERATE_SMS_CODE_SUCCESS', phone });
  return phone !== '';
};

/**
 * After the order was sent, a reloaded checkout would sell the remaining debits, as if there were no order. The next
 * checkout begins anew.
 */
const leavesPaidCheckout = (path: string) => {
  if (!isCheckout(path) || !sentHere.isOpen()) return false;
  sentHere.forget();
  keepSelection();
  return true;
};

const isCheckout = (path: string) => CHECKOUTS.includes(path.split('/')[0]!);
const CHECKOUTS: string[] = ['CheckoutStack', 'RefactoredCheckout'] satisfies MainRoute[];
