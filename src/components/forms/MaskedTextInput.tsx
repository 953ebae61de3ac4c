import { type ComponentRef, type Ref, useState } from 'react';
import { TextInput, type TextInputChangeEvent, type TextInputProps } from 'react-native';

import { caretInMask, caretInMoney } from '@/utils/masks/caretInMask';

export type MaskedTextInputProps = TextInputProps & {
  ref?: Ref<ComponentRef<typeof TextInput>>;
  /** Money fills up from its last digit, which changes where the caret belongs. */
  isMoney?: boolean;
};

/**
 * A text field whose `value` may differ from what was typed. Left alone, the platforms would then put the caret at the
 * end; here it stays where the person types, also when they correct or paste in the middle.
 */
export const MaskedTextInput = ({
  value,
  isMoney,
  onChange,
  onSelectionChange,
  onBlur,
  ...input
}: MaskedTextInputProps) => {
  const [edit, setEdit] = useState<Edit>();

  return (
    <TextInput
      {...input}
      value={value}
      selection={edit && selectionAfter(edit, value, isMoney)}
      onChange={(event) => {
        setEdit({ text: event.nativeEvent.text, caret: caretAfter(event) });
        onChange?.(event);
      }}
      onSelectionChange={(event) => {
        // The typed text's own caret is told too, sometimes before the masked text is drawn.
        if (event.nativeEvent.selection.start !== edit?.caret) setEdit(undefined);
        onSelectionChange?.(event);
      }}
      onBlur={(event) => {
        setEdit(undefined);
        onBlur?.(event);
      }}
    />
  );
};

type Edit = { text: string; caret: number };

/** A selection of its own for each edit: the same place has to be taken anew. */
const selectionAfter = ({ text, caret }: Edit, value?: string, isMoney?: boolean) => {
  if (value === undefined || value === text) return undefined;
  const start = (isMoney ? caretInMoney : caretInMask)(text, caret, value);
  return { start, end: start };
};

/** Phones tell the selection with every change, browsers keep it in the field. */
const caretAfter = ({ nativeEvent: { selection, target, text } }: TextInputChangeEvent) =>
  selection?.end ?? (target as unknown as HTMLInputElement).selectionEnd ?? text.length;
