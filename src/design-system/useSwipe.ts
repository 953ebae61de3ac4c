import { useRef } from 'react';
import type { GestureResponderEvent, GestureResponderHandlers } from 'react-native';

import { useAppWidth } from './useAppWidth';

const STARTS_AFTER = 8;

/** Tells a finger that goes to the left from one that goes to the right, once it has crossed more than that part of the window. */
export const useSwipe = (onLeft?: () => void, onRight?: () => void, divisor = 4): GestureResponderHandlers => {
  const shortest = useAppWidth() / divisor;
  const start = useRef({ pageX: 0, pageY: 0 });
  const movedBy = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => ({
    right: pageX - start.current.pageX,
    down: pageY - start.current.pageY,
  });

  return {
    onStartShouldSetResponderCapture: ({ nativeEvent: { pageX, pageY } }) => {
      start.current = { pageX, pageY };
      return false;
    },
    // What lies below scrolls up and down, and what was touched isn't pressed.
    onMoveShouldSetResponder: (event) => {
      const { right, down } = movedBy(event);
      return Math.abs(right) > STARTS_AFTER && Math.abs(right) > Math.abs(down);
    },
    onResponderRelease: (event) => {
      const { right } = movedBy(event);
      if (right > shortest) onRight?.();
      else if (-right > shortest) onLeft?.();
    },
  };
};
