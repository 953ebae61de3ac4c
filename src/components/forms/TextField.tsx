import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';

import { colors } from '@/design-system';
import { pxNumber } from '@/design-system/px';
import { TypographyStyles } from '@/design-system/typographyStyles';

import { FieldFrame, type FieldVariant } from './FieldFrame';
import { MaskedTextInput, type MaskedTextInputProps } from './MaskedTextInput';

export type TextFieldProps = MaskedTextInputProps & {
  variant?: FieldVariant;
  hasError?: boolean;
  disabled?: boolean;
  /** An icon at the field's right end. */
  right?: ReactNode;
};

/** The text field that all others use: a frame, the text, and an icon if there is one. */
export const TextField = ({
  variant = 'newer',
  hasError,
  disabled,
  right,
  style,
  onFocus,
  onBlur,
  ...input
}: TextFieldProps) => {
  const [isFocused, setFocused] = useState(false);

  return (
    <FieldFrame variant={variant} hasError={hasError} disabled={disabled} isFocused={isFocused}>
      <MaskedTextInput
        aria-invalid={hasError}
        aria-disabled={disabled}
        editable={!disabled}
        placeholderTextColor={colors.neutral_dark}
        maxFontSizeMultiplier={LARGEST / (variant === 'newer' ? BODY : OLDER)}
        {...input}
        onFocus={(event) => {
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          onBlur?.(event);
        }}
        style={[
          styles.text,
          variant !== 'newer' && styles.olderText,
          variant === 'newer' && hasError && styles.textInError,
          disabled && styles.disabledText,
          NO_RING,
          style,
        ]}
      />
      {right}
    </FieldFrame>
  );
};

const BODY = pxNumber(TypographyStyles.body.fontSize);
const OLDER = 18;

/** At this size, "(11) 98765-4321" still fits into the width of the narrowest phones. */
const LARGEST = 30;

/**
 * The frame has the focus ring. This isn't in the style sheet, because the page's rule for the focus would override it
 * there.
 */
const NO_RING = { outlineWidth: 0 };

const styles = StyleSheet.create({
  text: {
    flex: 1,
    alignSelf: 'stretch',
    minWidth: 0,
    paddingHorizontal: 12,
    color: colors.neutral_darkest,
    fontFamily: TypographyStyles.body.fontFamily,
    fontSize: BODY,
    letterSpacing: TypographyStyles.body.letterSpacing,
  },
  olderText: { fontSize: OLDER },
  textInError: { color: colors.status_error },
  disabledText: { color: colors.neutral_medium },
});
