import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, type GestureResponderEvent } from 'react-native';

import { useAppWidth } from '@/design-system/useAppWidth';

/** How long a story shows, in milliseconds. */
const DURATION = 5000;

/** Which story shows, and for how long yet. `close` is called after the last one, and before the first. */
export const useStoryPlayer = (count: number, close: () => void) => {
  const width = useAppWidth();
  const [index, setIndex] = useState(0);
  const [seen, setSeen] = useState<string[]>([]);
  const [progress] = useState(() => new Animated.Value(0));
  /** Runs since then, or waits for its picture. */
  const run = useRef<{ left: number; since?: number }>({ left: DURATION });
  /** Where the finger last came down. */
  const start = useRef<number>(undefined);

  useEffect(() => () => progress.stopAnimation(), [progress]);

  const turnTo = (next: number) => {
    progress.stopAnimation();
    if (next < 0 || next >= count) return close();
    run.current = { left: DURATION };
    progress.setValue(0);
    return setIndex(next);
  };
  const play = () => {
    run.current.since = Date.now();
    const motion = { toValue: 1, duration: run.current.left, easing: Easing.linear, useNativeDriver: true };
    Animated.timing(progress, motion).start(({ finished }) => finished && turnTo(index + 1));
  };
  const resume = () => {
    if (run.current.since !== undefined) play();
  };
  const swipeOf = ({ nativeEvent: { pageX } }: GestureResponderEvent) => {
    const moved = start.current === undefined || pageX === undefined ? 0 : pageX - start.current;
    return Math.abs(moved) > width / 4 ? Math.sign(moved) : 0;
  };

  return {
    index,
    seen,
    progress,
    /** The picture is there. */
    begin: () => {
      setSeen([...seen, `Tela - ${index + 1}`]);
      play();
    },
    /** A press on one side. One that ends a swipe has been followed already. */
    press: (step: 1 | -1) => (event: GestureResponderEvent) => {
      if (swipeOf(event) === 0 && index + step >= 0) turnTo(index + step);
    },
    hold: ({ nativeEvent }: GestureResponderEvent) => {
      start.current = nativeEvent.pageX;
      const { left, since } = run.current;
      if (since === undefined) return;
      progress.stopAnimation();
      run.current.left = Math.max(0, left - (Date.now() - since));
    },
    /** Also where the phone has taken the finger for something of its own. */
    resume,
    release: (event: GestureResponderEvent) => {
      const swipe = swipeOf(event);
      if (swipe !== 0) turnTo(index - swipe);
      else resume();
    },
  };
};
