import { StyleSheet } from 'react-native';

import { Box, colors, type IconName, RadioButton, Row, ShapeIcon, Typography } from '@/design-system';
import { TextRow } from '@/design-system/TextRow';
import { TouchArea } from '@/design-system/TouchArea';

import type { PaymentMethod } from './flow';

const METHODS: { value: PaymentMethod; title: string; icon: IconName }[] = [
  { value: 'PIX', title: 'Pix', icon: 'Pix' },
  { value: 'BOLETO', title: 'Boleto bancário', icon: 'Boleto' },
];

type PaymentMethodsProps = { chosen?: PaymentMethod; choose: (method: PaymentMethod) => void };

export const PaymentMethods = ({ chosen, choose }: PaymentMethodsProps) => (
  <Box role="radiogroup" aria-label="Forma de pagamento">
    {METHODS.map(({ value, title, icon }) => (
      <TouchArea key={value} role="none" tabIndex={-1} onPress={() => choose(value)}>
        <Row alignItems="center" py="16px" style={styles.method}>
          <RadioButton isChecked={value === chosen} aria-label={`${title}, à vista`} onPress={() => choose(value)} />
          <ShapeIcon icon={icon} background={colors.neutral_lightest} onPress={() => choose(value)} />
          <TextRow alignItems="center" flex={1} style={styles.words}>
            <Typography weight={700} flexGrow={1} flexShrink={1}>
              {title}
            </Typography>
            <Typography type="body2">À vista</Typography>
          </TextRow>
        </Row>
      </TouchArea>
    ))}
  </Box>
);

const styles = StyleSheet.create({
  words: { columnGap: 16 },
  method: { gap: 16, borderBottomWidth: 1, borderColor: colors.neutral_light },
});
