import { CommonActions, type LinkingOptions, type NavigationState, type PartialState } from '@react-navigation/native';
import { Platform } from 'react-native';

import { getSignUpStage } from '@/hooks/signUp/getSignUpStage';

import { sanitizeDeepLink } from './deepLinks';
import { reloadedPlace, routesInApp } from './places';
import type { CheckoutParams, MainStackParams } from './routes';

type Params = CheckoutParams & { screen?: string; PLAN_TYPE?: string };

type Routes = { routes: { name: string; state?: unknown; params?: unknown }[]; index?: number };

/**
 * Gives every screen an address, so that the browser's back, forward and reload work. Params aren't part of it, because
 * they can hold personal data. Phones have no addresses: there, `useDeepLink` follows the links.
 */
export const linking: LinkingOptions<MainStackParams> = {
  enabled: Platform.OS === 'web',
  prefixes: [],

  /** When a page has just opened, the app doesn't know the person yet. The start-up screen keeps the address until then. */
  getStateFromPath: (path) => {
    if (__DEV__ && path.endsWith('/Gallery')) return { routes: [{ name: 'Gallery' }] };
    if (getSignUpStage() !== 'named') return { routes: [{ name: 'InitialScreen', path }] };
    return { routes: routesInApp(reloadedPlace(readPath(path), 'inApp') ?? 'Home') } as PartialState<NavigationState>;
  },

  /** For cards that lead to a screen by its path. The screen opens over the current one. */
  getActionFromState: (state) => {
    const { name, params } = state.routes.at(-1)!;
    return CommonActions.navigate(name, params, { pop: name === 'TabOutlet' });
  },

  getPathFromState: (state) => `/${activeNames(state as Routes).join('/')}`,
};

/** The part of a page's address that names the screen. The query is for others, such as campaigns. */
export const readPath = (path: string) => sanitizeDeepLink(path.split('?')[0]!.slice(1));

/**
 * The names of the routes down to the current screen. The tab outlet is left out, because its tabs have addresses of their
 * own.
 */
const activeNames = ({ routes, index = routes.length - 1 }: Routes): string[] => {
  const route = routes[index];
  if (!route || route.name === 'InitialScreen') return [];
  if (PARTS_OF_OTHERS.includes(route.name) && index > 0) return activeNames({ routes, index: index - 1 });
  const { screen, digitalDocument, servicesPayload, PLAN_TYPE } = (route.params ?? {}) as Params;
  // After a reload, a checkout sells debits. If the person was buying something else, they start again where that is
  // offered.
  if (digitalDocument) return [route.name, 'Document'];
  if (servicesPayload) return [route.name, 'Service'];
  // Without the plan's name, the page would sell another plan.
  if (PLAN_TYPE) return [route.name, 'Plan'];
  const below = route.state ? activeNames(route.state as Routes) : screen ? [screen] : [];
  return route.name === 'TabOutlet' && below.length > 0 ? below : [route.name, ...below];
};

/** These screens belong to the one below them, whichever that is. A reload leads there. */
const PARTS_OF_OTHERS = ['NewSelectInstallments', 'SearchableSelectStack', 'WebView'];
