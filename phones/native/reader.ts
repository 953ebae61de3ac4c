import { isAndroid } from './device.ts';
import type { View } from './renderer.ts';
import { isField, isText, labelOf, shownIn, textOf, uppermost } from './screen.ts';

/**
 * Whether a screen reader reads the view as a whole, as in React Native's `ReactAccessibilityDelegate.kt` and
 * `RCTViewComponentView.mm`.
 */
const isWhole = (view: View) => {
  const { accessible, focusable } = view.props;
  return (
    isField(view) || (isAndroid ? accessible === true || focusable === true : accessible === true && !isText(view))
  );
};

/** An iPhone hides the contents of a view, but not the view itself. */
const isHidden = (view: View) =>
  isAndroid
    ? view.props.importantForAccessibility === 'no-hide-descendants'
    : view.props.accessibilityElementsHidden === true && !isWhole(view);

const ownWords = (view: View) => labelOf(view) || (isText(view) && textOf(view));

const wordsOf = (view: View): unknown[] => {
  if (isHidden(view)) return [];
  const words = ownWords(view);
  if (words) return [words];
  // TalkBack reads these separately.
  return shownIn(view).flatMap((child) => (isAndroid && isWhole(child) ? [] : wordsOf(child)));
};

const stopsIn = (view: View, isWithin = false): View[] => {
  if (isHidden(view)) return [];
  const hasWords = isAndroid ? ownWords(view) : isText(view) && view.props.accessible !== false;
  const isStop = isWhole(view) || (!isWithin && hasWords && view.props.importantForAccessibility !== 'no');
  const within = isText(view) || (isStop && !isAndroid) ? [] : shownIn(view);
  return [...(isStop ? [view] : []), ...within.flatMap((child) => stopsIn(child, isWithin || Boolean(isStop)))];
};

const say = (view: View) => {
  const { role, accessibilityRole, accessibilityState, text } = view.props;
  const states = Object.entries(accessibilityState ?? {}).map(([state, is]) => is !== undefined && `${state}: ${is}`);
  const words = [...wordsOf(view), isField(view) && text].filter(Boolean).join(', ').trim();
  return [words || `Nothing: ${view.name} ${JSON.stringify(view.props)}`, role ?? accessibilityRole, ...states]
    .filter(Boolean)
    .join(' | ');
};

/** What TalkBack or VoiceOver says on its way through the screen, one stop after the other. */
export const hear = () =>
  uppermost()
    .flatMap((view) => stopsIn(view))
    .map(say);
