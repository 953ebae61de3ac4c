import { beginMoment } from './firstMoment';

let count = 0;
const listeners = new Set<() => void>();

const change = (difference: number) => {
  count += difference;
  beginMoment();
  for (const listener of listeners) listener();
};

/** Each sheet, dialog and tour says so when it opens, and runs what this gives when it closes. */
export const addLayer = () => {
  change(1);
  return () => change(-1);
};

/** Whether anything lies over the screens. */
export const isLayerOpen = () => count > 0;

export const onLayersChange = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Does something once nothing lies over the screens any more. */
export const onceInSight = (act: () => void) => {
  if (!isLayerOpen()) return act();
  const forget = onLayersChange(() => {
    if (isLayerOpen()) return;
    forget();
    // The layer that closes is still about to go.
    setTimeout(() => onceInSight(act));
  });
  return undefined;
};
