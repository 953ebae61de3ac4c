import { useEffect, useState } from 'react';

const SECOND = 1000;

/**
 * Counts whole seconds down to zero. `restart` starts again. It uses the clock, because a phone stops timers in the
 * background.
 */
export const useCountdown = (seconds: number) => {
  const inFull = () => Date.now() + seconds * SECOND;
  const [end, setEnd] = useState(inFull);
  const [left, setLeft] = useState(seconds);

  useEffect(() => {
    const ticking = setInterval(() => setLeft(Math.max(0, Math.round((end - Date.now()) / SECOND))), SECOND);
    return () => clearInterval(ticking);
  }, [end]);

  const restart = () => {
    setEnd(inFull);
    setLeft(seconds);
  };

  return { left, restart };
};
