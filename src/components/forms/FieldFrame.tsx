import { type ReactNode, useId } from 'react';
import { Platform, StyleSheet, type ViewStyle } from 'react-native';

import { Box, type BoxProps, colors, Typography } from '@/design-system';
import { color } from '@/design-system/legacyPalette';

/** The looks of the form toolkit's fields, of the older screens' fields, and of the licence plate field. */
export type FieldVariant = 'newer' | 'older' | 'plate';

type FieldFrameProps = BoxProps & {
  variant?: FieldVariant;
  hasError?: boolean;
  disabled?: boolean;
  isFocused?: boolean;
};

/** The box around a field's text. */
export const FieldFrame = ({ variant = 'newer', hasError, disabled, isFocused, style, ...box }: FieldFrameProps) => (
  <Box
    {...box}
    style={[
      styles.frame,
      looks[variant],
      hasError && looksInError[variant],
      disabled && styles.disabled,
      isFocused && styles.focused,
      style,
    ]}
  />
);

export const FieldLabel = ({ children }: { children: ReactNode }) => (
  <Typography mb="6px" aria-hidden>
    {children}
  </Typography>
);

type CaptionTexts = { error?: string; disclaimer?: string };

/** Links a field to the text under it. Screen readers then read that text with the field. */
export const useCaption = ({ error, disclaimer }: CaptionTexts) => {
  const captionId = useId();
  const text = (error ?? disclaimer)?.trim();
  const described: FieldDescription =
    Platform.OS === 'web' ? { 'aria-describedby': captionId } : { accessibilityHint: text };
  return { captionId, described: text ? described : undefined };
};

export type FieldDescription = { 'aria-describedby'?: string; accessibilityHint?: string };

type FieldCaptionProps = CaptionTexts & { id: string; name?: string; disclaimerTestID?: string };

/** The text under a field: its error, or else its hint. */
export const FieldCaption = ({ id, name, error, disclaimer, disclaimerTestID }: FieldCaptionProps) => {
  if (error !== undefined) {
    return error ? (
      <Typography
        id={id}
        type="caption"
        color="status_error"
        mt="6px"
        role="alert"
        testID={name && `controlled-input-error:${name}`}
      >
        {error}
      </Typography>
    ) : null;
  }
  return disclaimer ? (
    <Typography
      id={id}
      type="caption"
      mt="6px"
      testID={disclaimerTestID ?? (name && `controlled-input-disclaimer:${name}`)}
    >
      {disclaimer}
    </Typography>
  ) : null;
};

const looks = StyleSheet.create<Record<FieldVariant, ViewStyle>>({
  newer: { minHeight: 48, backgroundColor: colors.neutral_lightest },
  older: { minHeight: 48, backgroundColor: colors.neutral_white },
  plate: { minHeight: 64, backgroundColor: color.greyFour, borderColor: 'transparent' },
});

const looksInError = StyleSheet.create<Record<FieldVariant, ViewStyle>>({
  newer: { backgroundColor: colors.status_error_light, borderColor: colors.status_error },
  older: { backgroundColor: colors.status_alert_light, borderColor: colors.status_error },
  plate: { backgroundColor: color.negativeRed },
});

const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 2,
    borderRadius: 4,
    borderColor: colors.neutral_dark,
  },
  disabled: { backgroundColor: colors.neutral_lightest, borderColor: colors.neutral_light },
  // Replaces the page's own focus ring, which would go around the text only.
  focused: { outlineStyle: 'solid', outlineWidth: 3, outlineOffset: 2, outlineColor: colors.brand_primary_dark },
});
