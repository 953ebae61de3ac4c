const layers: (() => void)[] = [];
/** The position in the browser's history while layers are open. */
let place = 0;
let isReturning = false;
let firstEntry: string | undefined;

/**
 * The navigation goes back in the history by itself when it removes a screen. That step must not close a layer that opens
 * at the same time.
 */
let ownStep: ReturnType<typeof setTimeout> | undefined;
const go = window.history.go.bind(window.history);
window.history.go = (steps) => {
  clearTimeout(ownStep);
  // If a step isn't possible, the browser tells nobody. The navigation also waits this long for it.
  ownStep = setTimeout(() => (ownStep = undefined), 1000);
  go(steps);
};

/** Lets the browser's back button close the topmost layer, as on a phone. The screen behind stays. */
export const closeOnBack = (close: () => void) => {
  if (layers.length === 0) {
    addEntryBelow();
    place = position();
  }
  layers.push(close);
  return () => void layers.splice(layers.indexOf(close), 1);
};

const position = () => window.navigation?.currentEntry?.index ?? -1;

/** On the first page of a visit, going back would lead to another site. A second entry for that page keeps the app open. */
const addEntryBelow = () => {
  if (!window.navigation?.currentEntry || window.navigation.canGoBack) return;
  firstEntry = window.navigation.currentEntry.key;
  window.history.pushState(window.history.state, '');
};

/** The app can't refuse a step back, only undo it. Returns true if the navigation needn't know of the step. */
const stay = () => {
  if (ownStep) {
    clearTimeout(ownStep);
    ownStep = undefined;
    place = position();
    return false;
  }
  if (isReturning) {
    isReturning = false;
    layers.at(-1)?.();
    return true;
  }
  if (layers.length === 0) {
    const isFirst = firstEntry !== undefined && window.navigation.currentEntry?.key === firstEntry;
    if (isFirst) window.history.back();
    return isFirst;
  }
  const steps = place < 0 ? 1 : place - position();
  if (steps === 0) return false;
  isReturning = true;
  go(steps);
  return true;
};

// The navigation library listens too, and the first listener is told first. This file is first, because it comes with the
// first screen.
window.addEventListener('popstate', (event) => {
  if (stay()) event.stopImmediatePropagation();
});
