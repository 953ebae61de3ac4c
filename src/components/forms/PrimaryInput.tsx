import { type ComponentRef, useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';

import { Box } from '@/design-system';
import { occludeView } from '@/platform/occludeView';

import { FieldCaption, useCaption } from './FieldFrame';
import { maskText, type OlderMask } from './olderMasks';
import { TextField, type TextFieldProps } from './TextField';

type PrimaryInputProps = Omit<TextFieldProps, 'variant' | 'hasError' | 'disabled' | 'isMoney' | 'onChangeText'> &
  OlderMask & {
    /** What the field is called, for those who can't see the placeholder. */
    label?: string;
    useMask?: boolean;
    /** A masked field also tells what was typed without the mask. */
    onChangeText?: (text: string, raw: string) => void;
    /** Takes the focus once, when it is set. */
    focus?: boolean;
    /** Keeps the text out of session recordings. */
    occlude?: boolean;
    /** The colours of an error, and its text where there is one. `isError` gives the colours only. */
    error?: boolean;
    isError?: boolean;
    errorMsg?: string;
    bottomMargin?: boolean;
  };

/** The text field of the older screens. It holds and checks nothing: the screen does. */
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
