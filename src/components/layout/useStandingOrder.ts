import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';

/** Nobody presses anything sooner after a page has appeared. */
const GLANCE = 300;

/**
 * Keeps cards from moving under the person's finger. If a card learns late that it will show, it goes below the others. The
 * next time the page appears, each card is in its own place. This applies to the cards up to `last`. The cards after it
 * keep their order.
 */
export const useStandingOrder = <Card extends { name: string }>(cards: Card[], last = cards.at(-1)?.name) => {
  const isFocused = useIsFocused();
  const standing = useRef(new Set<string>());
  /** Set only while the page is in use. */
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

  /** The caller reports for each card whether it takes up room. */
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
