import type { ViewProps } from 'react-native';

import { toPlainText } from '@/utils/plainText';

type KeyEvent = Parameters<NonNullable<ViewProps['onKeyDown']>>[0];

const STEPS: Record<string, number> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 };

/**
 * In a browser, the arrow keys move from one radio button to the next. A letter moves to the next one that starts with it.
 * The keys choose nothing: some answers lead on at once, and nobody would get past the first.
 */
export const goToChoice = (event: KeyEvent) => {
  const { key, altKey, ctrlKey, metaKey } = event.nativeEvent;
  const choice = event.currentTarget as unknown as HTMLElement;
  // Some radio buttons have no group of their own. Then the screen or the sheet is their group.
  const group = choice.closest('[role=radiogroup], [role=group], dialog');
  if (!group || altKey || ctrlKey || metaKey) return;
  const choices = [...group.querySelectorAll<HTMLElement>('[role=radio]:not([aria-disabled=true])')];
  const place = choices.indexOf(choice);
  const step = STEPS[key];
  const letter = toPlainText(key);
  const next = step
    ? choices.at((place + step) % choices.length)
    : [...choices.slice(place + 1), ...choices.slice(0, place)].find(
        ({ ariaLabel, textContent }) => key.length === 1 && toPlainText(ariaLabel ?? textContent).startsWith(letter),
      );
  if (!next) return;
  event.preventDefault();
  next.focus();
};
