import { type ReactNode, useSyncExternalStore } from 'react';

import { whenUserLeaves } from '@/platform/personState';

import { forgetWish, openByItself, visitScreen } from './openByItself';

export type DrawerRegistration = {
  name: string;
  component: ReactNode;
  /** The routes on which it may open. */
  screens: string[];
  /** It is to open by itself on one of them. Without this it opens on request only. */
  shouldShow?: boolean;
  /** How long it must have been due before it opens by itself, in milliseconds. */
  delayToOpen?: number;
  onOpen?: () => void;
  onClose?: () => void;
};

type OpenDrawer = (name: string, screen?: string) => void;

type Shown = {
  currentDrawer?: DrawerRegistration;
  /** The screen that shows app-wide drawers now; empty where none does. */
  currentDrawerScreen: string;
};

/** The drawers of the whole app. At most one is open, over whatever screen shows. */
export const useDrawersManager = () => ({ ...useSyncExternalStore(subscribe, getShown, getShown), ...drawersManager });

let shown: Shown = { currentDrawerScreen: '' };
const registered = new Map<string, DrawerRegistration>();

/** What can be done with them. Who only does it need not be drawn anew as drawers come and go. */
export const drawersManager = {
  /** Makes drawers known. Features do it again whenever a condition of theirs changes. */
  registerDrawer: (drawers: DrawerRegistration[]) => {
    for (const drawer of drawers) {
      const { name, screens, shouldShow, delayToOpen: delay } = drawer;
      registered.set(name, drawer);
      if (shouldShow) openByItself(name, { screens, delay, open: () => drawersManager.openDrawer(name) });
      else forgetWish(name);
    }
    const { currentDrawer } = shown;
    update({ currentDrawer: currentDrawer && registered.get(currentDrawer.name) });
  },

  /** Opens a drawer at once, on the screen that asks for it. One that nobody registered changes nothing. */
  openDrawer: ((name) => replaceDrawer(registered.get(name) ?? shown.currentDrawer)) as OpenDrawer,

  closeDrawer: () => replaceDrawer(undefined),

  /** A screen says so when it comes into sight, and gives the empty text when it goes. */
  setCurrentDrawerScreen: (currentDrawerScreen: string) => {
    if (currentDrawerScreen === shown.currentDrawerScreen) return;
    update({ currentDrawerScreen });
    visitScreen(currentDrawerScreen);
  },
};

// What drawers say is about the person.
whenUserLeaves(() => {
  drawersManager.setCurrentDrawerScreen('');
  drawersManager.closeDrawer();
  for (const name of registered.keys()) forgetWish(name);
  registered.clear();
});

const replaceDrawer = (next: DrawerRegistration | undefined) => {
  const former = shown.currentDrawer;
  if (next?.name === former?.name) return;
  update({ currentDrawer: next });
  former?.onClose?.();
  next?.onOpen?.();
};

const update = (changes: Partial<Shown>) => {
  shown = { ...shown, ...changes };
  for (const listener of listeners) listener();
};

const listeners = new Set<() => void>();

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

const getShown = () => shown;
