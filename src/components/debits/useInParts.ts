import { useEffect, useState } from 'react';

const PART = 10;

/** Gives a long list a part at a time, so that its first rows answer a press at once and the rest follow. */
export const useInParts = <Item>(items: Item[]) => {
  const [count, setCount] = useState(PART);
  const isWhole = count >= items.length;

  useEffect(() => {
    if (isWhole) return;
    const next = setTimeout(() => setCount(count + PART));
    return () => clearTimeout(next);
  }, [count, isWhole]);

  return items.slice(0, count);
};
