import { isAndroid } from './device.ts';
import { commands, tell, type View } from './renderer.ts';

/** The field with the focus, and the text and caret in the phone's own view. */
let open: { field: View; text: string; caret: number } | undefined;

/** The app counts the changes too. Its answer to an older change is ignored. */
let changes = 0;

commands.setTextAndSelection = ({ tag }, change: number, text: string | null, start: number) => {
  if (open?.field.tag !== tag || change < changes) return;
  const { length } = text ?? open.text;
  const isAtEnd = open.caret === open.text.length;
  open.caret = start >= 0 ? start : isAtEnd ? length : Math.min(open.caret, length);
  open.text = text ?? open.text;
};

const tellCaret = () => {
  const { field, caret } = open!;
  tell(field, 'topSelectionChange', { selection: { start: caret, end: caret } });
};

/** A tap puts the caret at a place in the field's text. Without a place, the text is cleared. */
export const tapInto = (field: View, place?: number) => {
  changes = 0;
  open = { field, text: place === undefined ? '' : String(field.props.text ?? ''), caret: place ?? 0 };
  tell(field, 'topFocus');
  tellCaret();
};

export const pressKey = (key: string) => {
  const { field, text, caret } = open!;
  open = { field, text: text.slice(0, caret) + key + text.slice(caret), caret: caret + 1 };
  changes += 1;
  const selection = { start: open.caret, end: open.caret };
  // An iPhone reports the caret first.
  if (!isAndroid) tellCaret();
  tell(field, 'topChange', { text: open.text, eventCount: changes, selection });
  if (isAndroid) tellCaret();
};

export const leaveField = () => {
  tell(open!.field, 'topBlur');
  open = undefined;
};
