import { useState } from 'react';
import { StyleSheet, TextInput } from 'react-native';

import { Box, colors, Row, Typography } from '@/design-system';
import { onlyDigits } from '@/utils/phone';

type CodeInputProps = { label: string; length?: number; value: string; onChange: (code: string) => void };

/** One field that shows its digits in cells, so that typing, pasting and the keyboard's autofill all work. */
export const CodeInput = ({ label, length = 4, value, onChange }: CodeInputProps) => {
  const [isFocused, setFocused] = useState(false);

  return (
    <Box>
      <Row justifyContent="center" style={styles.cells} aria-hidden>
        {Array.from({ length }, (_, index) => (
          <Box
            key={index}
            w={70}
            h={70}
            borderWidth={2}
            borderRadius={8}
            borderColor={
              isFocused && index === Math.min(value.length, length - 1) ? colors.brand_primary : colors.neutral_medium
            }
            alignItems="center"
            justifyContent="center"
          >
            <Typography type="subtitle1">{value[index] ?? ''}</Typography>
          </Box>
        ))}
      </Row>
      <TextInput
        aria-label={label}
        autoFocus
        caretHidden
        value={value}
        onChangeText={(text) => onChange(onlyDigits(text).slice(0, length))}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        keyboardType="number-pad"
        textContentType="oneTimeCode"
        autoComplete="one-time-code"
        style={styles.field}
      />
    </Box>
  );
};

const styles = StyleSheet.create({
  cells: { gap: 12 },
  field: { ...StyleSheet.absoluteFill, opacity: 0 },
});
