import { flushSync } from 'react-dom';

let isOnTheWay = false;

/**
 * Goes back and then opens the next screen. If both happened at once, the browser's history would treat them as one step
 * back and lose the screen between them. So they happen one after the other.
 */
export const goBackAndOn = (goBack: () => void, goOn: () => void) => {
  isOnTheWay = true;
  flushSync(goBack);
  // Now the history knows the first step, and nothing has been painted yet.
  queueMicrotask(() => {
    isOnTheWay = false;
    goOn();
  });
};

/** True if the current screen is only passed on the way to another. */
export const isPassing = () => isOnTheWay;
