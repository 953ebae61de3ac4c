import { beginMoment } from './firstMoment';

/** Each open layer's way to go back. The topmost layer is last. */
const layers: (() => void)[] = [];
const listeners = new Set<() => void>();

const tellChange = () => {
  beginMoment();
  for (const listener of listeners) listener();
};

/** Each sheet, dialog and tour calls this when it opens. It calls the returned function when it closes. */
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

/** Goes back from all open layers to make room for another screen. A layer that nobody can close stays. */
export const closeLayers = () => {
  for (const goBack of [...layers].reverse()) goBack();
};

export const onLayersChange = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Runs `act` as soon as no layer lies over the screens. */
export const onceInSight = (act: () => void) => {
  if (!isLayerOpen()) return act();
  const forget = onLayersChange(() => {
    if (isLayerOpen()) return;
    forget();
    // The layer that closes is still there at this moment.
    setTimeout(() => onceInSight(act));
  });
  return undefined;
};
