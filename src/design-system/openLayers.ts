import { beginMoment } from './firstMoment';

/** What each does when somebody goes back from it, the uppermost last. */
const layers: (() => void)[] = [];
const listeners = new Set<() => void>();

const tellChange = () => {
  beginMoment();
  for (const listener of listeners) listener();
};

/** Each sheet, dialog and tour says so when it opens, and runs what this gives when it closes. */
export const addLayer = (goBack: () => void) => {
  layers.push(goBack);
  tellChange();
  return () => {
    layers.splice(layers.indexOf(goBack), 1);
    tellChange();
  };
};

/** Whether anything lies over the screens. */
export const isLayerOpen = () => layers.length > 0;

/** Clears the way for another screen, as somebody does who goes back. What nobody can close stays. */
export const closeLayers = () => {
  for (const goBack of [...layers].reverse()) goBack();
};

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
