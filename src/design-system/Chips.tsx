import { StyleSheet } from 'react-native';

import { Box } from './Box';
import { Checkable } from './Checkable';
import { Row } from './Row';
import { colors } from './theme';
import { Typography } from './Typography';

type ChipsProps = { options: string[]; onSelect: (option: string) => void; selectedOption?: string };

export const Chips = ({ options, onSelect, selectedOption }: ChipsProps) => (
  <Row role="radiogroup" flexWrap="wrap" justifyContent="center" flexGrow={1} mr="-8px">
    {options.map((option) => {
      const isSelected = option === selectedOption;
      return (
        <Checkable
          key={option}
          role="radio"
          isChecked={isSelected}
          onPress={() => !isSelected && onSelect(option)}
          style={styles.area}
        >
          <Chip text={option} selected={isSelected} />
        </Checkable>
      );
    })}
  </Row>
);

const Chip = ({ text, selected }: { text: string; selected: boolean }) => (
  <Box
    minHeight={32}
    px="8px"
    borderRadius="8px"
    alignItems="center"
    justifyContent="center"
    bg={selected ? colors.brand_primary_light : colors.neutral_lightest}
  >
    <Typography type="button" numberOfLines={1} color={selected ? 'brand_primary_darkest' : 'neutral_dark'}>
      {text}
    </Typography>
  </Box>
);

const styles = StyleSheet.create({
  // The finger gets 44 px around a chip of 32 px. The rows stay 8 px apart.
  area: {
    flexGrow: 1,
    minWidth: 44,
    flexShrink: 1,
    paddingVertical: 6,
    marginTop: -6,
    marginBottom: 2,
    marginRight: 8,
  },
});
