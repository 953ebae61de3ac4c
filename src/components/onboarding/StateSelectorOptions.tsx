import { StyleSheet } from 'react-native';

import { Box, colors, RadioButton, Separator, Typography } from '@/design-system';
import { Checkable } from '@/design-system/Checkable';

/** The value for a state that the app doesn't serve. */
export const OTHER_STATE = 'NDA';

export type StateOption = { label: string; value: string };

type StateSelectorOptionsProps = {
  label: string;
  options?: StateOption[];
  selectedValue?: string;
  onValueChange: (value: string) => void;
};

/** A list to choose a state from. The caller keeps the choice. */
export const StateSelectorOptions = ({ label, options, selectedValue, onValueChange }: StateSelectorOptionsProps) => (
  <Box borderWidth={2} borderRadius={8} borderColor={colors.neutral_lightest} role="radiogroup" aria-label={label}>
    {options?.map((state, index) => (
      <Box key={state.value}>
        <Checkable
          role="radio"
          aria-label={state.label}
          isChecked={state.value === selectedValue}
          onPress={() => onValueChange(state.value)}
          style={styles.row}
        >
          <RadioButton isChecked={state.value === selectedValue} />
          <Typography type="body2" ml="16px" flexShrink={1}>
            {state.label}
          </Typography>
        </Checkable>
        {index < options.length - 1 && <Separator />}
      </Box>
    ))}
  </Box>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingHorizontal: 16 },
});
