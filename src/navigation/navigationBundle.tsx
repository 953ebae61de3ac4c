import type { StartRoute } from '@/startup/startRoute';

import { openingState, preloadScreen as preload } from './MainStack';
import { Navigation } from './Navigation';
import type { MainRoute } from './routes';

/** The code that a browser fetches after the first screen, or at once if somebody is signed in. */
export const openNavigation = async (decided: StartRoute, address: string, next?: MainRoute) => {
  const initialState = await openingState(decided, address);
  if (next) await preloadScreen(next);
  return <Navigation initialState={initialState} next={next} />;
};

/** Waits a moment after the navigation's own code has run. A slow phone would stand still if both ran together. */
export const preloadScreen = async (name: MainRoute) => {
  await new Promise((goOn) => setTimeout(goOn));
  await preload(name);
};
