export type Placement = 'top' | 'bottom';
export type Rectangle = { x: number; y: number; width: number; height: number };

/** The distance from the edges of the screen. */
export const MARGIN = 16;
export const ARROW = 12;
const GAP = 8;

type Room = {
  anchor: Rectangle;
  layer: Rectangle;
  bubble: { width: number; height: number };
  placement: Placement;
};

const between = (least: number, value: number, most: number) => Math.max(least, Math.min(value, most));

/** Puts the bubble on the requested side, or on the other side if there is room only there. */
export const placeTooltip = ({ anchor, layer, bubble, placement }: Room) => {
  const top = anchor.y - layer.y;
  const bottom = top + anchor.height;
  const fitsAbove = top - GAP - bubble.height >= 0;
  const fitsBelow = bottom + GAP + bubble.height <= layer.height;
  const isAbove = placement === 'top' ? fitsAbove || !fitsBelow : fitsAbove && !fitsBelow;

  const middle = anchor.x - layer.x + anchor.width / 2;
  const left = between(MARGIN, middle - bubble.width / 2, Math.max(MARGIN, layer.width - MARGIN - bubble.width));
  const bubbleTop = isAbove ? top - GAP - bubble.height : bottom + GAP;
  return {
    bubble: { left, top: bubbleTop },
    arrow: {
      // Keeps the arrow away from the bubble's round corners.
      left: between(left + ARROW, middle, left + bubble.width - ARROW) - ARROW / 2,
      top: (isAbove ? bubbleTop + bubble.height : bubbleTop) - ARROW / 2,
    },
  };
};
