import { flushSync } from 'react-dom';

let isOnTheWay = false;

/**
 * Goes on from the screen below. A browser's history would take both at once for one step back, and lose the screen between
 * them: it has to hear of one after the other.
 */
export const goBackAndOn = (goBack: () => void, goOn: () => void) => {
  isOnTheWay = true;
  flushSync(goBack);
  // It has heard by then, and nothing has been painted yet.
  queueMicrotask(() => {
    isOnTheWay = false;
    goOn();
  });
};

/** Whether the way only leads through the screen that shows. */
export const isPassing = () => isOnTheWay;
