import type { StartRoute } from '@/startup/startRoute';

import { openingState, preloadScreen as preload } from './MainStack';
import { Navigation } from './Navigation';
import type { MainRoute } from './routes';

/** What a browser fetches once the first screen stands, or at once for somebody who is signed in. */
export const openNavigation = async (decided: StartRoute, address: string, next?: MainRoute) => {
  const initialState = await openingState(decided, address);
  if (next) await preloadScreen(next);
  return <Navigation initialState={initialState} next={next} />;
};

/** A moment after the navigation's own code has run: a slow phone would stand still for as long as both take. */
export const preloadScreen = async (name: MainRoute) => {
  await new Promise((goOn) => setTimeout(goOn));
  await preload(name);
};
