import { MARGIN, type Rectangle } from '@/design-system/tooltipPlace';

import { Align, Position, type SpotlightTourStep } from './tour';

type Room = {
  /** Both are measured in the window. */
  spot: Rectangle;
  layer: Rectangle;
  tip: { width: number; height: number };
  step: Pick<SpotlightTourStep, 'position' | 'alignTo'>;
};

/** The part of the layer that stays bright. It starts a little above the target. */
export const placeHole = (spot: Rectangle, layer: Rectangle): Rectangle => ({
  x: Math.round(spot.x - layer.x),
  y: Math.round(spot.y - layer.y) - 10,
  width: Math.round(spot.width),
  height: Math.round(spot.height) + 5,
});

/** Puts the tip above or below the target, always fully on the screen. The tip has the button that ends the tour. */
export const placeTip = ({ spot, layer, tip, step }: Room) => {
  const top = spot.y - layer.y;
  const middle = step.alignTo === Align.SCREEN ? layer.width / 2 : spot.x - layer.x + spot.width / 2;
  return {
    left: within(middle - tip.width / 2, layer.width - tip.width),
    top: within(
      step.position === Position.BOTTOM ? top + spot.height - 5 : top - tip.height,
      layer.height - tip.height - MARGIN,
    ),
  };
};

const within = (place: number, last: number) => Math.round(Math.max(0, Math.min(place, last)));
