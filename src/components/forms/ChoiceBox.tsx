import type { ComponentRef } from 'react';
import { Keyboard, Platform, Pressable, type View } from 'react-native';

import { Box, type BoxProps, colors, Icons, Typography } from '@/design-system';

import { type FieldDescription, FieldFrame, FieldLabel, type FieldVariant } from './FieldFrame';

type ChoiceBoxProps = {
  label?: string;
  /** The chosen option. Without it, the placeholder shows. */
  text?: string;
  placeholder?: string;
  variant?: FieldVariant;
  hasError?: boolean;
  disabled?: boolean;
  onPress: () => void;
  /** Gets the element that the form focuses when it leads to this field. */
  focusRef?: (target: { focus: () => void } | null) => void;
  frame?: BoxProps;
  /** Links the field to the text under it. */
  described?: FieldDescription;
};

/** A field for a choice. It looks like a text field and opens the options. */
export const ChoiceBox = ({
  label,
  text,
  placeholder,
  variant,
  hasError,
  disabled,
  onPress,
  focusRef,
  frame,
  described,
}: ChoiceBoxProps) => (
  <Pressable
    ref={(node) => focusRef?.(toFocus(node))}
    role="button"
    {...described}
    aria-label={[label, text || placeholder].filter(Boolean).join(': ')}
    aria-disabled={disabled}
    disabled={disabled}
    onPress={() => {
      // The keyboard of the previous field would cover the options.
      Keyboard.dismiss();
      onPress();
    }}
  >
    {label ? <FieldLabel>{label}</FieldLabel> : null}
    <FieldFrame variant={variant} hasError={hasError} disabled={disabled} px="12px" {...frame}>
      <Typography
        flex={1}
        numberOfLines={3}
        color={disabled ? 'neutral_medium' : text ? 'neutral_darkest' : 'neutral_dark'}
      >
        {text || placeholder}
      </Typography>
      <Box ml="8px">
        <Icons icon="DirecaoBaixo" fill={disabled ? colors.neutral_medium : colors.neutral_dark} />
      </Box>
    </FieldFrame>
  </Pressable>
);

/** Phones can't focus a box. There it is enough to close the keyboard, so that it doesn't cover the box. */
const toFocus = (node: ComponentRef<typeof View> | null) =>
  node && (Platform.OS === 'web' ? node : { focus: () => Keyboard.dismiss() });
