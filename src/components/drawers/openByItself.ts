import { useEffect, useEffectEvent, useId } from 'react';

import { queryClient } from '@/api/queryClient';
import type { AppUpdate } from '@/api/settings/settingsApi';
import { isLayerOpen, onLayersChange } from '@/design-system/openLayers';
import { whenUserLeaves } from '@/platform/personState';

type Wish = {
  open: () => void;
  /** Where it may open. Without them it is for the whole app: it opens on any screen, and whatever opened before it. */
  screens?: string[];
  /** For how long nothing else must have been open, in milliseconds. */
  delay?: number;
};

/** What closes may be about to open the next: a loader leads to a question. */
const LEAST_DELAY = 500;
/** A tour first looks for what it points at, a screen first fetches its code. */
const TIME_TO_SHOW = 3000;

/** The start first asks whether the app must be updated. */
const HEAD_START = 2000;

/**
 * Opens something over Home that nobody has asked for: a drawer, a tour, a screen. One thing at a time: it waits until Home
 * is in sight with nothing over it, and what else is due then waits for the next visit. It opens once for each time that it
 * becomes due.
 */
export const useOpenOverHome = (isDue: boolean, open: () => void, delay = HEAD_START) => {
  const key = useId();
  const openNow = useEffectEvent(open);

  useEffect(() => {
    if (!isDue) return undefined;
    openByItself(key, { screens: ['Home'], delay, open: () => openNow() });
    return () => forgetWish(key);
  }, [isDue, delay, key]);
};

type Waiting = Wish & { timer?: ReturnType<typeof setTimeout> };

const wishes = new Map<string, Waiting>();

/** The screen that lets things open over it; empty where none does. */
let visited = '';
/** One thing that nobody asked for is enough until the person comes back to the screen. */
let hasOpened = false;
/** It may be a screen of its own. Who closes that is still on the same visit. */
let mayLeadAway = false;
let lastOpened = 0;

/** The same for what isn't a component. Said again, it changes the wish and goes on with its wait. */
export const openByItself = (key: string, wish: Wish) => {
  wishes.set(key, { ...wish, timer: wishes.get(key)?.timer });
  follow();
};

export const forgetWish = (key: string) => {
  clearTimeout(wishes.get(key)?.timer);
  wishes.delete(key);
};

export const visitScreen = (name: string) => {
  visited = name;
  if (name) {
    hasOpened = mayLeadAway;
    mayLeadAway = false;
  }
  follow();
};

/** Starts the wait of what may open now, and ends that of what no longer may. */
const follow = () => {
  const leastDelay = Date.now() - lastOpened < TIME_TO_SHOW ? TIME_TO_SHOW : LEAST_DELAY;
  for (const [key, wish] of wishes) {
    const hasTurn = !wish.screens || (!hasOpened && wish.screens.includes(visited));
    if (isLayerOpen() || !hasTurn) stopWait(wish);
    else wish.timer ??= setTimeout(() => take(key), Math.max(wish.delay ?? 0, leastDelay));
  }
};

const stopWait = (wish: Waiting) => {
  clearTimeout(wish.timer);
  wish.timer = undefined;
};

const take = (key: string) => {
  const wish = wishes.get(key);
  if (wish?.screens && isUpdateFirst()) {
    wish.timer = setTimeout(() => take(key), LEAST_DELAY);
    return;
  }
  wishes.delete(key);
  hasOpened = true;
  mayLeadAway = visited !== '';
  lastOpened = Date.now();
  wishes.forEach(stopWait);
  follow();
  wish?.open();
};

/** Who must update the app can do nothing else. On a slow connection the answer comes late. */
const isUpdateFirst = () => {
  const check = queryClient.getQueryState<AppUpdate>(['app-version']);
  return check?.fetchStatus === 'fetching' || check?.data?.action === 'force';
};

onLayersChange(() => {
  // A drawer or a tour: the screen stays.
  if (visited && isLayerOpen()) mayLeadAway = false;
  follow();
});

whenUserLeaves(() => {
  mayLeadAway = false;
});
