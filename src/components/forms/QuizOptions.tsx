import { Box, Row, Typography } from '@/design-system';
import { Checkable } from '@/design-system/Checkable';
import { RadioButton } from '@/design-system/RadioButton';
import type { DropdownItem } from '@/utils/dropdownItem';

type QuizOptionsProps = {
  /** The question, for screen readers. */
  label?: string;
  options: DropdownItem[];
  value?: unknown;
  onSelect: (option: DropdownItem) => void;
};

/** The answers to a question, one below the other. */
export const QuizOptions = ({ label, options, value, onSelect }: QuizOptionsProps) => (
  <Box role="radiogroup" aria-label={label}>
    {options.map((option) => (
      <Checkable
        key={option.label}
        role="radio"
        aria-label={option.label}
        isChecked={option.value === value}
        onPress={() => onSelect(option)}
      >
        <Row alignItems="center" minHeight={56} py="12px" style={{ gap: 16 }}>
          <RadioButton isChecked={option.value === value} />
          <Typography flex={1} color={option.value === value ? 'brand_primary_darkest' : 'neutral_dark'}>
            {option.label}
          </Typography>
        </Row>
      </Checkable>
    ))}
  </Box>
);
