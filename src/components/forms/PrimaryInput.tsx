import type { ComponentRef, Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';

import { Box, colors, Typography } from '@/design-system';

type PrimaryInputProps = TextInputProps & {
  ref?: Ref<ComponentRef<typeof TextInput>>;
  /** What the field is called, for those who can't see the placeholder. */
  label: string;
  error?: boolean;
  errorMsg?: string;
};

export const PrimaryInput = ({ label, error, errorMsg, style, ...input }: PrimaryInputProps) => (
  <Box w="100%">
    <TextInput
      aria-label={label}
      aria-invalid={error}
      placeholderTextColor={colors.neutral_dark}
      {...input}
      style={[styles.field, error && styles.fieldInError, style]}
    />
    {error && errorMsg ? (
      <Typography type="caption" color="status_error" mt="4px" role="alert">
        {errorMsg}
      </Typography>
    ) : null}
  </Box>
);

const styles = StyleSheet.create({
  field: {
    width: '100%',
    height: 48,
    paddingHorizontal: 12,
    borderWidth: 2,
    borderRadius: 4,
    borderColor: colors.neutral_dark,
    color: colors.neutral_darkest,
    fontFamily: 'Roboto-Regular',
    fontSize: 18,
  },
  fieldInError: { backgroundColor: colors.status_alert_light, borderColor: colors.status_error },
});
