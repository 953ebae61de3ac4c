import { createContext, use, useLayoutEffect } from 'react';

/** A card calls this while it doesn't know yet whether it will show. It calls the returned function once it knows. */
export const UnansweredContext = createContext<() => () => void>(() => () => undefined);

/** A card draws this until its data and its code have loaded. Meanwhile the page keeps room for the card. */
export const Unanswered = () => {
  const wait = use(UnansweredContext);
  useLayoutEffect(wait, [wait]);
  return null;
};
