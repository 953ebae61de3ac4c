import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/**
 * Switches between false and true after each `duration`, in milliseconds. It doesn't change if the person has asked for
 * less motion.
 */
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
