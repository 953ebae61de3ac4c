import { type ComponentRef, useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';

import { Box } from '@/design-system';
import { occludeView } from '@/platform/occludeView';

import { FieldCaption, useCaption } from './FieldFrame';
import { maskText, type OlderMask } from './olderMasks';
import { TextField, type TextFieldProps } from './TextField';

type PrimaryInputProps = Omit<TextFieldProps, 'variant' | 'hasError' | 'disabled' | 'isMoney' | 'onChangeText'> &
  OlderMask & {
    /** The field's name, for people who can't see the placeholder. */
    label?: string;
    useMask?: boolean;
    /** `raw` is the text without the mask, if the field has one. */
    onChangeText?: (text: string, raw: string) => void;
    /** Focuses the field once, when this becomes true. */
    focus?: boolean;
    /** Keeps the text out of session recordings. */
    occlude?: boolean;
    /** `error` shows the error's colours, and its text if there is one. `isError` shows only the colours. */
    error?: boolean;
    isError?: boolean;
    errorMsg?: string;
    bottomMargin?: boolean;
  };

/** The text field of the older screens. The screen keeps the value and checks it. */
export const PrimaryInput = ({
  ref,
  label,
  useMask,
  type,
  mask,
  withDDD,
  options,
  value,
  onChangeText,
  focus,
  occlude,
  error,
  isError,
  errorMsg,
  bottomMargin,
  ...input
}: PrimaryInputProps) => {
  const field = useRef<ComponentRef<typeof TextInput>>(null);
  const caption = error ? errorMsg : undefined;
  const { captionId, described } = useCaption({ error: caption });
  const masked = (text: string) => (useMask ? maskText(text, { type, mask, withDDD, options }) : text);

  useEffect(() => {
    if (focus) field.current?.focus();
  }, [focus]);

  return (
    <Box w="100%" mb={bottomMargin && !error ? '16px' : undefined}>
      <TextField
        variant="older"
        aria-label={label ?? input.placeholder}
        {...described}
        {...input}
        ref={(node) => {
          field.current = node;
          if (node && occlude) occludeView(node);
          if (typeof ref === 'function') ref(node);
          else if (ref) ref.current = node;
        }}
        hasError={error || isError}
        value={value && masked(value)}
        onChangeText={(text) => onChangeText?.(masked(text), masked(text).replaceAll(/[^a-z\d]/gi, ''))}
      />
      <FieldCaption id={captionId} error={caption} />
    </Box>
  );
};
