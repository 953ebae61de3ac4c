import type { LinkingOptions } from '@react-navigation/native';

import type { MainStackParams } from './routes';

type State = ReturnType<NonNullable<LinkingOptions<MainStackParams>['getStateFromPath']>>;
type Routes = { routes: { name: string; state?: unknown; params?: unknown }[]; index?: number };

/**
 * Gives every screen an address, so that the browser's back, forward and reload work. Params stay out of it: they can
 * hold somebody's data. A page that opens always starts at the start-up screen, which knows who is there.
 */
export const linking: LinkingOptions<MainStackParams> = {
  prefixes: ['tarvio://'],
  getStateFromPath: () => ({ routes: [{ name: 'InitialScreen' }] }) as State,
  getPathFromState: (state) => `/${activeNames(state as Routes).join('/')}`,
};

/** The names on the way to the screen that shows, without the tab outlet, whose tabs have addresses of their own. */
const activeNames = ({ routes, index }: Routes): string[] => {
  const route = routes[index ?? routes.length - 1];
  if (!route) return [];
  const screen = (route.params as { screen?: string } | undefined)?.screen;
  const below = route.state ? activeNames(route.state as Routes) : screen ? [screen] : [];
  return route.name === 'TabOutlet' && below.length > 0 ? below : [route.name, ...below];
};
