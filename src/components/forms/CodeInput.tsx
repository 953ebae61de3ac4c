import { useState } from 'react';
import { type GestureResponderEvent, Keyboard, Platform, StyleSheet } from 'react-native';

import { Box, colors, Row, Typography } from '@/design-system';
import { onlyDigits } from '@/utils/phone';

import { MaskedTextInput } from './MaskedTextInput';

type CodeInputProps = {
  label: string;
  length?: number;
  value: string;
  onChange: (code: string) => void;
  /** The width of a cell, if the screen has enough room. */
  cell?: number;
  disabled?: boolean;
};

/** One text field that shows its digits in cells. So typing, pasting and the keyboard's autofill all work. */
export const CodeInput = ({ label, length = 4, value, onChange, cell = 70, disabled }: CodeInputProps) => {
  const [isFocused, setFocused] = useState(false);
  const [width, setWidth] = useState(0);

  const type = (text: string) => {
    // The field isn't really disabled, because it would lose the focus.
    if (disabled) return;
    const digits = onlyDigits(text);
    const isAnew = value.length === length && digits.length > length;
    const code = (isAnew ? addedTo(value, digits) : digits).slice(0, length);
    // In a browser the field keeps the focus, for people who use only a physical keyboard.
    if (code.length === length && Platform.OS !== 'web') Keyboard.dismiss();
    onChange(code);
  };

  /** The text field gets the touch too. The touched cell and those after it are cleared, to be typed again. */
  const clearFromCell = ({ nativeEvent }: GestureResponderEvent) => {
    const touched = Math.floor((nativeEvent.locationX / width) * length);
    if (!disabled && touched < value.length) onChange(value.slice(0, Math.max(0, touched)));
    return false;
  };

  return (
    <Box
      w="100%"
      maxWidth={length * cell + (length - 1) * GAP}
      style={styles.field}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onStartShouldSetResponderCapture={clearFromCell}
    >
      <Row style={styles.cells} aria-hidden>
        {Array.from({ length }, (_, index) => (
          <Box
            key={index}
            borderColor={
              isFocused && index === Math.min(value.length, length - 1)
                ? colors.brand_primary_dark
                : colors.neutral_dark
            }
            style={styles.cell}
          >
            <Typography size="24px" color={disabled ? 'neutral_dark' : 'neutral_darkest'}>
              {value[index] ?? ''}
            </Typography>
          </Box>
        ))}
      </Row>
      <MaskedTextInput
        aria-label={label}
        aria-busy={disabled}
        autoFocus
        caretHidden
        value={value}
        onChangeText={type}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        keyboardType="number-pad"
        textContentType="oneTimeCode"
        autoComplete="one-time-code"
        style={styles.input}
      />
    </Box>
  );
};

/** The digits that were added to a complete code. The next code starts with them. */
const addedTo = (code: string, digits: string) => {
  const start = [...digits].findIndex((digit, index) => digit !== code[index]);
  return digits.slice(start, start + digits.length - code.length);
};

const GAP = 12;

const styles = StyleSheet.create({
  field: { alignSelf: 'center' },
  cells: { gap: GAP },
  cell: { flex: 1, aspectRatio: 1, borderWidth: 2, borderRadius: 3, alignItems: 'center', justifyContent: 'center' },
  // If a phone doesn't show an element at all, its screen reader can't reach it.
  input: { ...StyleSheet.absoluteFill, opacity: Platform.OS === 'web' ? 0 : 0.02 },
});
