/*
 * Leaves the animation to CSS, so it needs no effect and no former height.
 */
import { View, type ViewStyle } from 'react-native';

import type { RoomProps } from './Room';

/** The same with the browser's own transitions. */
export const Room = ({ ref, children, height, isMoving, style }: RoomProps) => {
  // Read at each render, so a changed setting counts from the next one.
  const isStill = !isMoving || matchMedia('(prefers-reduced-motion: reduce)').matches;
  const transition = isStill ? 'none' : 'min-height 250ms';
  return (
    <View ref={ref} style={[style, { minHeight: height, transition } as ViewStyle]}>
      {children}
    </View>
  );
};
