import { stayAboveKeyboard } from '@/design-system/stayAboveKeyboard';

/** How far a key scrolls, as a part of the visible height. */
const STEPS: Partial<Record<string, number>> = {
  ArrowDown: 0.1,
  ArrowUp: -0.1,
  PageDown: 0.9,
  PageUp: -0.9,
  ' ': 0.9,
  End: Infinity,
  Home: -Infinity,
};

/**
 * Gives the browser's page what other pages have. It ends above the keyboard, and the wheel and the keys scroll it from
 * anywhere.
 */
export const fillWindow = () => {
  const root = document.getElementById('root');
  if (root) {
    root.style.position = 'relative';
    stayAboveKeyboard(root);
  }

  window.addEventListener('wheel', ({ target, deltaY, ctrlKey }) => {
    if (!ctrlKey && !scrollerAround(target)) scrollerInSight()?.scrollBy(0, deltaY);
  });

  window.addEventListener('keydown', ({ key, target, defaultPrevented }) => {
    const step = STEPS[key];
    // A screen that has just opened has the focus itself. Any other element with the focus may need the key.
    const isFree = target instanceof HTMLElement && (target === document.body || target.tabIndex < 0);
    if (!step || defaultPrevented || !isFree || scrollerAround(target)) return;
    const scroller = scrollerInSight();
    scroller?.scrollBy(0, Math.max(-1e6, Math.min(step * scroller.clientHeight, 1e6)));
  });
};

const scrollerInSight = () => {
  const middle = [...document.elementsFromPoint(innerWidth / 2, innerHeight / 2)];
  return middle.find(isScroller);
};

const scrollerAround = (target: EventTarget | null) => {
  let node = target instanceof Element ? target : null;
  while (node && !isScroller(node)) node = node.parentElement;
  return node;
};

const isScroller = (node: Element) =>
  node.scrollHeight > node.clientHeight && /auto|scroll/.test(getComputedStyle(node).overflowY);
