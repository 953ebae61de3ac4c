import { use } from 'react';

import { SpotlightTourContext } from './tour';

/** Starts and controls a tour. */
export const useSpotlightTour = () => {
  const { current, start, canStart, goTo, next, previous, stop, groupId } = use(SpotlightTourContext);
  return { current, start, canStart, goTo, next, previous, stop, groupId };
};
