import { CommonActions, type LinkingOptions, type NavigationState, type PartialState } from '@react-navigation/native';
import { Platform } from 'react-native';

import { getSignUpStage } from '@/hooks/signUp/getSignUpStage';

import { sanitizeDeepLink } from './deepLinks';
import { reloadedPlace, routesInApp } from './places';
import type { CheckoutParams, MainStackParams } from './routes';

type Params = CheckoutParams & { screen?: string; PLAN_TYPE?: string };

type Routes = { routes: { name: string; state?: unknown; params?: unknown }[]; index?: number };

/**
 * Gives every screen an address, so that the browser's back, forward and reload work. Params stay out of it: they can
 * hold somebody's data. Phones have no addresses; their links are followed by `useDeepLink`.
 */
export const linking: LinkingOptions<MainStackParams> = {
  enabled: Platform.OS === 'web',
  prefixes: [],

  /** Nobody is known yet on a page that has just opened: its address waits with the start-up screen. */
  getStateFromPath: (path) => {
    if (__DEV__ && path.endsWith('/Gallery')) return { routes: [{ name: 'Gallery' }] };
    if (getSignUpStage() !== 'named') return { routes: [{ name: 'InitialScreen', path }] };
    return { routes: routesInApp(reloadedPlace(readPath(path), 'inApp') ?? 'Home') } as PartialState<NavigationState>;
  },

  /** For the cards that lead somewhere by a path: the screen opens over the one that shows. */
  getActionFromState: (state) => {
    const { name, params } = state.routes.at(-1)!;
    return CommonActions.navigate(name, params, { pop: name === 'TabOutlet' });
  },

  getPathFromState: (state) => `/${activeNames(state as Routes).join('/')}`,
};

/** What a page's address says of the screen. The query is for others: campaigns and the like. */
export const readPath = (path: string) => sanitizeDeepLink(path.split('?')[0]!.slice(1));

/** The names on the way to the screen that shows, without the tab outlet, whose tabs have addresses of their own. */
const activeNames = ({ routes, index = routes.length - 1 }: Routes): string[] => {
  const route = routes[index];
  if (!route || route.name === 'InitialScreen') return [];
  // It belongs to the checkout below, whichever that is.
  if (route.name === 'NewSelectInstallments' && index > 0) return activeNames({ routes, index: index - 1 });
  const { screen, digitalDocument, servicesPayload, PLAN_TYPE } = (route.params ?? {}) as Params;
  // A checkout that is loaded anew sells debits: who was buying something else begins where that is offered.
  if (digitalDocument) return [route.name, 'Document'];
  if (servicesPayload) return [route.name, 'Service'];
  // Without its name the page would sell another plan.
  if (PLAN_TYPE) return [route.name, 'Plan'];
  const below = route.state ? activeNames(route.state as Routes) : screen ? [screen] : [];
  return route.name === 'TabOutlet' && below.length > 0 ? below : [route.name, ...below];
};
