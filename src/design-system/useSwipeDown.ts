import { useRef } from 'react';
import type { GestureResponderEvent, GestureResponderHandlers } from 'react-native';

const CLOSES_AFTER = 200;
const STARTS_AFTER = 8;

type Pull = {
  /** The finger is this far below where it started. */
  onPull: (distance: number) => void;
  /** The finger let go too early, or another view took the touch. */
  onLetGo: () => void;
  onSwipe: () => void;
};

/** Follows a finger that pulls a sheet down. Content inside the sheet scrolls first. */
export const useSwipeDown = ({ onPull, onLetGo, onSwipe }: Pull): GestureResponderHandlers => {
  const start = useRef({ pageX: 0, pageY: 0 });
  const begin = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    start.current = { pageX, pageY };
  };

  return {
    onStartShouldSetResponderCapture: (event) => {
      begin(event);
      return false;
    },
    onMoveShouldSetResponder: (event) => {
      const { pageX, pageY, target } = event.nativeEvent;
      if (isScrolled(target)) begin(event);
      const down = pageY - start.current.pageY;
      return down > STARTS_AFTER && down > Math.abs(pageX - start.current.pageX);
    },
    onResponderMove: ({ nativeEvent }) => onPull(Math.max(0, nativeEvent.pageY - start.current.pageY)),
    onResponderRelease: ({ nativeEvent }) =>
      nativeEvent.pageY - start.current.pageY > CLOSES_AFTER ? onSwipe() : onLetGo(),
    onResponderTerminate: onLetGo,
  };
};

/** Only browsers need this check. On phones, a view that scrolls gets the touch by itself. */
const isScrolled = (target: unknown) => {
  for (let node = target as Partial<Element> | null | undefined; node; node = node.parentElement) {
    if (node.scrollTop) return true;
  }
  return false;
};
