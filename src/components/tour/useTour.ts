import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { IDLE, type SpotlightTour, type SpotlightTourStep } from './tour';

/** The time that the tip takes to disappear. */
export const FADE_OUT = 200;

/** If a target isn't found by then, it doesn't exist. The screen must not stay dark. */
const LONGEST_SEARCH = 3000;

export const useTour = (): SpotlightTour => {
  const [tour, setTour] = useState(IDLE);
  const { steps, current, spot, groupId, isPointing, arrivals } = tour;
  /** Each move, and the end of the tour, cancels the moves before it. */
  const moves = useRef(0);

  const moveTo = async (index: number, newSteps = steps, newGroupId = groupId) => {
    const step = newSteps[index];
    if (!step) return;
    const move = ++moves.current;
    setTour((now) => ({ ...now, canStart: false, isPointing: false }));
    try {
      await Promise.all([step.before?.(), spot && new Promise((done) => setTimeout(done, FADE_OUT))]);
    } catch (error) {
      // The previous step shows again, if there is one.
      if (move === moves.current) {
        setTour((now) => ({ ...now, canStart: now.current === undefined, isPointing: Boolean(now.spot) }));
      }
      throw error;
    }
    if (move !== moves.current) return;
    setTour((now) => ({
      ...now,
      steps: newSteps,
      groupId: newGroupId,
      current: index,
      isPointing: false,
      arrivals: now.arrivals + 1,
    }));
  };

  const stop = () => {
    moves.current++;
    setTour((now) => ({ ...now, current: undefined, spot: undefined, canStart: true, isPointing: false }));
  };

  const search = current !== undefined && !isPointing ? arrivals : undefined;
  const giveUp = useEffectEvent(stop);
  useEffect(() => {
    if (search === undefined) return;
    const timer = setTimeout(giveUp, LONGEST_SEARCH);
    return () => clearTimeout(timer);
  }, [search]);

  return {
    ...tour,
    start: (newSteps: SpotlightTourStep[], newGroupId: string) => moveTo(0, newSteps, newGroupId),
    goTo: (index) => moveTo(index),
    next: () => (current !== undefined && current < steps.length - 1 ? moveTo(current + 1) : undefined),
    previous: () => (current ? moveTo(current - 1) : undefined),
    stop,
    changeSpot: (newSpot) => setTour((now) => ({ ...now, spot: newSpot, isPointing: true })),
  };
};
