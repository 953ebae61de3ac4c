import { sentHere } from '@/api/checkout/sentPayments';
import { getSignUpStage } from '@/hooks/signUp/getSignUpStage';
import type { StartRoute } from '@/startup/startRoute';
import { store } from '@/store/store';
import { setDeepLink } from '@/store/ui/ui';

import { readPath } from './linking';
import { reloadedPlace, routeOf, routesInApp, standingPlace } from './places';

/**
 * The routes that a start ends on: the one it decided on, with the screen that the page's address names where that one is
 * for this person. What they can't see yet waits until they are in the app.
 */
export const openingRoutes = (decided: StartRoute, address?: string) => {
  const path = address && readPath(address);
  if (!path) return [decided];
  if (__DEV__ && path === 'Gallery') return [{ name: path }];

  if (decided.name === 'TabOutlet') {
    const place = isPaidHere(path) ? 'OrdersList' : reloadedPlace(path, 'inApp');
    return place && place !== 'Home' ? routesInApp(place) : [decided];
  }

  const stage = getSignUpStage() === 'signedOut' ? 'signedOut' : 'signingUp';
  const place = decided.name === 'CrlvOffline' ? undefined : reloadedPlace(path, stage);
  if (place) {
    const route = routeOf(place);
    return stage === 'signingUp' || route.name === decided.name ? [route] : [decided, route];
  }
  if (path !== 'Home' && standingPlace(path, 'inApp')) store.dispatch(setDeepLink(path));
  return [decided];
};

/** A checkout that was loaded anew after its order went out would sell what is left, as if there were no order. */
const isPaidHere = (path: string) => CHECKOUTS.includes(path.split('/')[0]!) && sentHere.isOpen();

const CHECKOUTS = ['CheckoutStack', 'RefactoredCheckout'];
