import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Changes between false and true, each time after as many milliseconds. Who asked for less motion has it stand still. */
export const useBeat = (duration: number) => {
  const [isOn, setOn] = useState(false);
  useEffect(() => {
    let timer: ReturnType<typeof setInterval> | undefined;
    let isOver = false;
    const start = (isStill: boolean) => {
      if (!isStill && !isOver) timer = setInterval(() => setOn((now) => !now), duration);
    };
    AccessibilityInfo.isReduceMotionEnabled().then(start, () => start(false));
    return () => {
      isOver = true;
      clearInterval(timer);
    };
  }, [duration]);
  return isOn;
};
