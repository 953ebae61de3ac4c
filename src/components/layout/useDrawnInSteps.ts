import { useEffect, useState } from 'react';

const FIRST_SIGHT = 6;

/**
 * Draws the cards below the visible part one by one. Between them, the app can react to a press. `useDeferredValue` would
 * draw them all together, and start again with each answer. On a slow phone, the page then stayed empty for seconds.
 */
export const useDrawnInSteps = (all: number) => {
  const [count, setCount] = useState(FIRST_SIGHT);
  useEffect(() => {
    if (count >= all) return undefined;
    const timer = setTimeout(() => setCount(count + 1));
    return () => clearTimeout(timer);
  }, [count, all]);
  return count;
};
