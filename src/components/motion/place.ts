import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type Place = {
  opacity?: number;
  /** Off its own place, in points. */
  x?: number;
  y?: number;
};

export type MovingProps = Place & {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Where it comes from when it first shows; it stands at its place without this. */
  from?: Place;
  /** Milliseconds. */
  duration: number;
  delay?: number;
  easing?: Curve;
};

/** The two control points of a cubic Bézier curve. */
export type Curve = readonly [x1: number, y1: number, x2: number, y2: number];

export const EASE: Curve = [0.25, 0.1, 0.25, 1];
