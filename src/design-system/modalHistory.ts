const layers: (() => void)[] = [];
/** Where the visit stands while layers are open. */
let place = 0;
let isReturning = false;
let firstEntry: string | undefined;

/** The navigation steps back by itself where it takes a screen away. A layer that opens meanwhile isn't meant by that. */
let ownStep: ReturnType<typeof setTimeout> | undefined;
const go = window.history.go.bind(window.history);
window.history.go = (steps) => {
  clearTimeout(ownStep);
  // Nobody hears of a step that can't be taken. The navigation waits for as long.
  ownStep = setTimeout(() => (ownStep = undefined), 1000);
  go(steps);
};

/** Lets the browser's back button close the topmost layer, as a phone's does. The screen behind stays. */
export const closeOnBack = (close: () => void) => {
  if (layers.length === 0) {
    addEntryBelow();
    place = position();
  }
  layers.push(close);
  return () => void layers.splice(layers.indexOf(close), 1);
};

const position = () => window.navigation?.currentEntry?.index ?? -1;

/** On a visit's first page there is only another site to go back to: a second entry for that page keeps the app open. */
const addEntryBelow = () => {
  if (!window.navigation?.currentEntry || window.navigation.canGoBack) return;
  firstEntry = window.navigation.currentEntry.key;
  window.history.pushState(window.history.state, '');
};

/** Going back can't be refused, only undone. True where the app needn't hear of it. */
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

// The navigation library listens too, and who came first is told first: this file comes with the first screen.
window.addEventListener('popstate', (event) => {
  if (stay()) event.stopImmediatePropagation();
});
