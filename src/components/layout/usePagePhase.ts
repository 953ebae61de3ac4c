import { useIsFocused } from '@react-navigation/native';
import { useIsFetching } from '@tanstack/react-query';
import { startTransition, use, useEffect, useState } from 'react';
import { AppState } from 'react-native';

import { timeUntilOrders } from '@/hooks/home/useOrdersInTheEnd';

import { HandlingContext } from '../tour/TourScrollView';

/** When the cards of a page may move. */
export type PagePhase = {
  /** The page has just appeared or is covered, so its cards may still move. */
  isAppearing: boolean;
  /** The page's first data haven't loaded yet. */
  isAwaited: boolean;
};

/** Nobody presses anything sooner after a page has appeared. */
const GLANCE = 300;
/** An answer may start the next request, and its content still has to be drawn. */
const NEXT_QUESTION = 500;

export const usePagePhase = (): PagePhase => {
  const handlingRef = use(HandlingContext);
  const isSeen = useIsSeen();
  const isBusy = useIsFetching() > 0;
  const [isAppearing, setAppearing] = useState(true);
  const [isAwaited, setAwaited] = useState(true);

  useEffect(() => {
    const turn = () => setAppearing(!isSeen);
    // The page stays in sight until the next one is drawn, and a press on another tab must not wait for this.
    const timer = setTimeout(isSeen ? turn : () => startTransition(turn), GLANCE);
    if (isSeen) handlingRef.current = { ...handlingRef.current, isTouched: false };
    return () => {
      clearTimeout(timer);
      // Whoever comes back at once sees the page appear, too.
      if (!isSeen) setAppearing(true);
    };
  }, [isSeen, handlingRef]);

  useEffect(() => {
    if (isBusy) return undefined;
    const timer = setTimeout(() => setAwaited(false), timeUntilOrders() || NEXT_QUESTION);
    return () => clearTimeout(timer);
  }, [isBusy]);

  return { isAppearing, isAwaited };
};

/** The page appears whenever the person comes to it. From another app, whoever had scrolled comes back to the same place. */
const useIsSeen = () => {
  const handling = use(HandlingContext);
  const isFocused = useIsFocused();
  const [isInFront, setInFront] = useState(true);
  useEffect(() => {
    // An iPhone is "inactive" below one of its own dialogs, and the page is in sight.
    const look = (state: string) =>
      state !== 'inactive' && setInFront(state === 'active' || handling.current.isScrolled);
    const subscription = AppState.addEventListener('change', look);
    return () => subscription.remove();
  }, [handling]);
  return isFocused && isInFront;
};
