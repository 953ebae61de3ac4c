import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type Place = {
  opacity?: number;
  /** The distance from its normal place, in points. */
  x?: number;
  y?: number;
};

export type MovingProps = Place & {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** The place from which it moves in when it first appears. Without this, it appears at its normal place. */
  from?: Place;
  /** In milliseconds. */
  duration: number;
  delay?: number;
  easing?: Curve;
};

/** The two control points of a cubic Bézier curve. */
export type Curve = readonly [x1: number, y1: number, x2: number, y2: number];

export const EASE: Curve = [0.25, 0.1, 0.25, 1];
