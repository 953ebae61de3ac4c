import { createContext, type ReactNode } from 'react';

import type { Rectangle } from '@/design-system/tooltipPlace';

/** The side of the target on which a tip is shown. */
export const Position = { BOTTOM: 'bottom', TOP: 'top' } as const;

/** The tip is centred on its target, or on the screen. */
export const Align = { SPOT: 'spot', SCREEN: 'screen' } as const;

export type SpotlightTourStep = {
  /** Draws the tip. */
  render: (step: StepProps) => ReactNode;
  position: (typeof Position)[keyof typeof Position];
  alignTo?: (typeof Align)[keyof typeof Align];
  /** Prepares the screen. The step waits until this has ended. */
  before?: () => unknown;
};

type Controls = {
  /** Each promise resolves once the step's target is found, and rejects if the step couldn't be prepared. */
  goTo: (index: number) => Promise<void>;
  next: () => Promise<void> | undefined;
  previous: () => Promise<void> | undefined;
  stop: () => void;
};

export type StepProps = Omit<Controls, 'goTo'> & { current: number; isFirst: boolean; isLast: boolean };

export type TourState = {
  steps: SpotlightTourStep[];
  /** Undefined while no tour is running. */
  current?: number;
  /** The target's place in the window. */
  spot?: Rectangle;
  /** True while no tour is running. */
  canStart: boolean;
  /** The tour that is running, or the last one. A target reacts only to its own tours. */
  groupId: string;
  /** True if the spot belongs to the current step, and not to the one before it. */
  isPointing: boolean;
  /** Counts the steps that were shown. If a step shows again, its target is measured again. */
  arrivals: number;
};

export type SpotlightTour = TourState &
  Controls & {
    start: (steps: SpotlightTourStep[], groupId: string) => Promise<void>;
    changeSpot: (spot: Rectangle) => void;
  };

export const IDLE: TourState = { steps: [], canStart: true, groupId: '', isPointing: false, arrivals: 0 };

const nothing = async () => undefined;

export const SpotlightTourContext = createContext<SpotlightTour>({
  ...IDLE,
  start: nothing,
  goTo: nothing,
  next: nothing,
  previous: nothing,
  stop: nothing,
  changeSpot: nothing,
});
