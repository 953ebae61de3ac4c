import { createContext, use, useLayoutEffect } from 'react';

/** Told by a card that can't say yet whether it shows. What it gives back is run once the card can. */
export const UnansweredContext = createContext<() => () => void>(() => () => undefined);

/** Drawn by a card in place of itself until its data and its code have come: a page that keeps room for it goes on so. */
export const Unanswered = () => {
  const wait = use(UnansweredContext);
  useLayoutEffect(wait, [wait]);
  return null;
};
