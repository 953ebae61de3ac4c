import { type ComponentRef, type Ref, useId, useState } from 'react';
import { Platform, TextInput, type TextInputChangeEvent, type TextInputProps, View } from 'react-native';

import { behindSeparators, caretInMask, caretInMoney } from '@/utils/masks/caretInMask';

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
  onFocus,
  onBlur,
  ...input
}: MaskedTextInputProps) => {
  const [edit, setEdit] = useState<Edit>();
  const labelId = useId();
  const label = Platform.OS === 'android' ? input['aria-label'] : undefined;
  /** "R$ 0,00" is no amount yet. Typed before its zeros, 600 would become 60000. */
  const isEmptyAmount = isMoney && value !== undefined && !/[1-9]/.test(value);

  const field = (
    <TextInput
      accessibilityLabelledBy={label && (value || input.placeholder) ? labelId : undefined}
      // Names, addresses and plates: no keyboard knows them better than who types.
      autoCorrect={false}
      spellCheck={false}
      autoCapitalize={input.autoComplete === 'name' ? 'words' : undefined}
      {...input}
      value={value}
      selection={edit && selectionAfter(edit, value, isMoney)}
      onChange={(event) => {
        setEdit(editOf(event));
        onChange?.(event);
      }}
      onSelectionChange={(event) => {
        const { start, end } = event.nativeEvent.selection;
        if (isEmptyAmount && start === end && end < value.length) setEdit({ ...EMPTIED });
        // The typed text's own caret is told too, sometimes before the masked text is drawn.
        else if (start !== edit?.caret) setEdit(undefined);
        onSelectionChange?.(event);
      }}
      onFocus={(event) => {
        if (isEmptyAmount) setEdit({ ...EMPTIED });
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setEdit(undefined);
        onBlur?.(event);
      }}
    />
  );
  if (!label) return field;
  // Android reads a field's text or example in place of its name. It adds the name of a view that labels the field.
  return (
    <>
      <View nativeID={labelId} accessibilityLabel={label} importantForAccessibility="no" style={UNSEEN} />
      {field}
    </>
  );
};

const UNSEEN = { position: 'absolute', width: 1, height: 1 } as const;

/** What was typed, with its caret. `isForward` is the Delete key's. */
type Edit = { text: string; caret: number; isForward: boolean };

/** Behind it money has its caret at the end. */
const EMPTIED: Edit = { text: '', caret: 0, isForward: false };

/** A selection of its own for each edit: the same place has to be taken anew. */
const selectionAfter = ({ text, caret, isForward }: Edit, value?: string, isMoney?: boolean) => {
  if (value === undefined || value === text) return undefined;
  const place = (isMoney ? caretInMoney : caretInMask)(text, caret, value);
  const start = isForward ? behindSeparators(value, place) : place;
  return { start, end: start };
};

/** None at the end of the text: there the caret stays by itself, also in a field that a browser fills unasked. */
const editOf = ({ nativeEvent }: TextInputChangeEvent): Edit | undefined => {
  const { text, selection, target, inputType } = nativeEvent as typeof nativeEvent & { inputType?: string };
  // Phones tell the selection with every change, browsers keep it in the field.
  const caret = selection?.end ?? (target as unknown as HTMLInputElement).selectionEnd ?? text.length;
  return caret === text.length ? undefined : { text, caret, isForward: Boolean(inputType?.endsWith('Forward')) };
};
