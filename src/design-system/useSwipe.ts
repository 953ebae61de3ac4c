import { useRef } from 'react';
import type { GestureResponderEvent, GestureResponderHandlers } from 'react-native';

import { useAppWidth } from './useAppWidth';

const STARTS_AFTER = 8;

/** Detects a swipe to the left or to the right. The finger must cross more than the window's width divided by `divisor`. */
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
    // A movement up or down still scrolls the content. After a movement sideways, the touched element isn't pressed.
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
