import { Box, RadioButton, Row, Separator, Typography } from '@/design-system';
import { Checkable } from '@/design-system/Checkable';

type InstallmentChoiceProps = {
  /** For example "3x". */
  count: string;
  amount: string;
  /** The total of all instalments. */
  total?: string;
  isSelected: boolean;
  onPress: () => void;
};

/** One option to pay in instalments. */
export const InstallmentChoice = ({ count, amount, total, isSelected, onPress }: InstallmentChoiceProps) => (
  <>
    <Checkable
      role="radio"
      isChecked={isSelected}
      aria-label={`${count} de ${amount}${total ? `, total ${total}` : ''}`}
      onPress={onPress}
    >
      <Row alignItems="center" minHeight={56} py="8px" style={{ gap: 16 }}>
        <RadioButton isChecked={isSelected} />
        <Row flex={1} flexWrap="wrap" alignItems="center" style={{ columnGap: 8 }}>
          <Box flexGrow={1} flexShrink={1} flexBasis={110}>
            <Typography type="button">
              {`${count} de `}
              <Typography type="button" color="brand_primary_darkest">
                {amount}
              </Typography>
            </Typography>
          </Box>
          {total ? <Typography type="body2">{total}</Typography> : null}
        </Row>
      </Row>
    </Checkable>
    <Separator />
  </>
);
