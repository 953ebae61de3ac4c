import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';

/** Nobody presses anything sooner after a page has come into sight. */
const GLANCE = 300;

/**
 * Cards in their order, but for those that learn late that they show: they come below the others, so that nothing moves
 * under anybody's finger. When the page comes into sight the next time, each stands in its own place. Behind the `last` that
 * this is about the rest goes on as it is.
 */
export const useStandingOrder = <Card extends { name: string }>(cards: Card[], last = cards.at(-1)?.name) => {
  const isFocused = useIsFocused();
  const standing = useRef(new Set<string>());
  /** Only once the page is in use. */
  const [order, setOrder] = useState<string[]>();
  const end = cards.findIndex(({ name }) => name === last) + 1;

  const beginUse = useEffectEvent(() => {
    const names = cards.slice(0, end).map(({ name }) => name);
    setOrder(names.filter((name) => standing.current.has(name)));
  });
  useEffect(() => {
    if (!isFocused) return undefined;
    const timer = setTimeout(beginUse, GLANCE);
    return () => {
      clearTimeout(timer);
      setOrder(undefined);
    };
  }, [isFocused]);

  /** Has to be told of each card whether it takes up room. */
  const note = useCallback((name: string, isStanding: boolean) => {
    if (isStanding) standing.current.add(name);
    else standing.current.delete(name);
    setOrder((known) => {
      if (!known || known.includes(name) === isStanding) return known;
      return isStanding ? [...known, name] : known.filter((other) => other !== name);
    });
  }, []);

  if (!order) return { ordered: cards, note };
  const placed = cards.slice(0, end);
  const ordered = [
    ...order.flatMap((name) => placed.filter((card) => card.name === name)),
    ...placed.filter(({ name }) => !order.includes(name)),
    ...cards.slice(end),
  ];
  return { ordered, note };
};
