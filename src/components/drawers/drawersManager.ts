import { type ReactNode, useSyncExternalStore } from 'react';

import { whenUserLeaves } from '@/platform/personState';

import { forgetWish, openByItself, visitScreen } from './openByItself';

export type DrawerRegistration = {
  name: string;
  component: ReactNode;
  /** The routes on which the drawer may open. */
  screens: string[];
  /** True if the drawer should open by itself on one of them. Otherwise it opens only on request. */
  shouldShow?: boolean;
  /** How long the drawer waits before it opens by itself, in milliseconds. */
  delayToOpen?: number;
  onOpen?: () => void;
  onClose?: () => void;
};

type OpenDrawer = (name: string, screen?: string) => void;

type Shown = {
  currentDrawer?: DrawerRegistration;
  /** The current screen, if it shows app-wide drawers. Otherwise empty. */
  currentDrawerScreen: string;
};

/** The drawers of the whole app. At most one is open, over the current screen. */
export const useDrawersManager = () => ({ ...useSyncExternalStore(subscribe, getShown, getShown), ...drawersManager });

let shown: Shown = { currentDrawerScreen: '' };
const registered = new Map<string, DrawerRegistration>();

/** The actions on the drawers. A component that needs only these isn't drawn again when drawers open or close. */
export const drawersManager = {
  /** Registers drawers. Features call it again whenever one of their conditions changes. */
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

  /** Opens a drawer at once, on the screen that asks for it. An unregistered name changes nothing. */
  openDrawer: ((name) => replaceDrawer(registered.get(name) ?? shown.currentDrawer)) as OpenDrawer,

  closeDrawer: () => replaceDrawer(undefined),

  /** A screen calls this with its name when it appears, and with an empty text when it goes. */
  setCurrentDrawerScreen: (currentDrawerScreen: string) => {
    if (currentDrawerScreen === shown.currentDrawerScreen) return;
    update({ currentDrawerScreen });
    visitScreen(currentDrawerScreen);
  },
};

// The drawers' content is about the person.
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
