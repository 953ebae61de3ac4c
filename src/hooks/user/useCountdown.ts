import { useEffect, useState } from 'react';

/** Counts whole seconds down to zero; `restart` begins again. */
export const useCountdown = (seconds: number) => {
  const [left, setLeft] = useState(seconds);

  useEffect(() => {
    const ticking = setInterval(() => setLeft((now) => Math.max(0, now - 1)), 1000);
    return () => clearInterval(ticking);
  }, []);

  return { left, restart: () => setLeft(seconds) };
};
