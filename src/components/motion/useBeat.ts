import { useEffect, useState } from 'react';

/** Changes between false and true, each time after as many milliseconds. */
export const useBeat = (duration: number) => {
  const [isOn, setOn] = useState(false);
  useEffect(() => {
    const timer = setInterval(() => setOn((now) => !now), duration);
    return () => clearInterval(timer);
  }, [duration]);
  return isOn;
};
