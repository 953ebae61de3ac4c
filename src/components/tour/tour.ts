import { createContext, type ReactNode } from 'react';

import type { Rectangle } from '@/design-system/tooltipPlace';

/** On which side of its target a tip stands. */
export const Position = { BOTTOM: 'bottom', TOP: 'top' } as const;

/** What a tip is centred on: its target, or the screen. */
export const Align = { SPOT: 'spot', SCREEN: 'screen' } as const;

export type SpotlightTourStep = {
  /** Draws the tip. */
  render: (step: StepProps) => ReactNode;
  position: (typeof Position)[keyof typeof Position];
  alignTo?: (typeof Align)[keyof typeof Align];
  /** Prepares the screen; the step waits for it. */
  before?: () => unknown;
};

type Controls = {
  /** Each resolves once the step shows its place, and rejects where it couldn't be prepared. */
  goTo: (index: number) => Promise<void>;
  next: () => Promise<void> | undefined;
  previous: () => Promise<void> | undefined;
  stop: () => void;
};

export type StepProps = Omit<Controls, 'goTo'> & { current: number; isFirst: boolean; isLast: boolean };

export type TourState = {
  steps: SpotlightTourStep[];
  /** None while no tour runs. */
  current?: number;
  /** Where the target is, in the window. */
  spot?: Rectangle;
  /** No tour is running. */
  canStart: boolean;
  /** The tour that runs, or ran last. Targets answer only to theirs. */
  groupId: string;
  /** The spot is the current step's, not the one before it. */
  isPointing: boolean;
  /** Counts the steps shown, so that a step shown twice is looked for twice. */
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
