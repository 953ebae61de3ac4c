import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, type GestureResponderEvent } from 'react-native';

import { useAppWidth } from '@/design-system/useAppWidth';

/** How long a story shows, in milliseconds. */
const DURATION = 5000;

/** The current story and its remaining time. `close` is called after the last story, and before the first. */
export const useStoryPlayer = (count: number, close: () => void) => {
  const width = useAppWidth();
  const [index, setIndex] = useState(0);
  const [seen, setSeen] = useState<string[]>([]);
  const [progress] = useState(() => new Animated.Value(0));
  /** `left` is the remaining time. `since` is when the story last started. It is missing until the picture has loaded. */
  const run = useRef<{ left: number; since?: number }>({ left: DURATION });
  /** Where the finger last touched the screen. */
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
    /** Called when the picture has loaded. */
    begin: () => {
      setSeen([...seen, `Tela - ${index + 1}`]);
      play();
    },
    /** Called for a press on one side. If the press ended a swipe, `release` has already handled it. */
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
    /** Also called if the phone has used the touch for a gesture of its own. */
    resume,
    release: (event: GestureResponderEvent) => {
      const swipe = swipeOf(event);
      if (swipe !== 0) turnTo(index - swipe);
      else resume();
    },
  };
};
