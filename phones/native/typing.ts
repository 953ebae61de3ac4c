import { isAndroid } from './device.ts';
import { commands, tell, type View } from './renderer.ts';

/** The field that has the focus, with the text and the caret that the phone's own view holds. */
let open: { field: View; text: string; caret: number } | undefined;

/** Counted by the app, too: what it answers to an older change doesn't count. */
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

/** A tap lands at a place of the text that stands there. Without one all of it goes. */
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
  // An iPhone tells of the caret first.
  if (!isAndroid) tellCaret();
  tell(field, 'topChange', { text: open.text, eventCount: changes, selection });
  if (isAndroid) tellCaret();
};

export const leaveField = () => {
  tell(open!.field, 'topBlur');
  open = undefined;
};
