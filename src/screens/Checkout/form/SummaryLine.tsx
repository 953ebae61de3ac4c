import { type ReactNode, useState } from 'react';

import { Box, Link, Row, SimpleDrawer, Typography } from '@/design-system';
import { TextOrElement } from '@/design-system/TextOrElement';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { formatAmount } from '@/utils/money';

import type { TariffFee } from '../api/paymentApi';
import { useCurrentTariffValue } from '../state/rates';

/** One amount of the order with its label. */
export const SummaryLine = ({ name, value }: { name: ReactNode; value: string }) => (
  <Row
    // If the label can be pressed, a screen reader stops there separately.
    accessible={typeof name === 'string'}
    alignItems="center"
    justifyContent="space-between"
    flexWrap="wrap"
    py="8px"
    style={{ columnGap: 16 }}
  >
    {/* With large texts, the amount goes below, so that no word breaks. */}
    <Box flexGrow={1} flexShrink={1} flexBasis={useHasLittleRoom() ? '100%' : 150}>
      <TextOrElement type="body2">{name}</TextOrElement>
    </Box>
    <Typography type="body2" weight={700} flexShrink={0}>
      {value}
    </Typography>
  </Row>
);

/** The fee of the payment method, with a link that explains it. */
export const FeeLine = () => {
  const { data: fee } = useCurrentTariffValue();
  const [isExplained, setExplained] = useState(false);
  if (!fee) return null;
  const { label = '', extraInfo } = fee;
  return (
    <>
      <SummaryLine
        name={<Link role="button" type="DARK" icon="Ajuda" text={label} onPress={() => setExplained(true)} />}
        value={formatFee(fee)}
      />
      <SimpleDrawer
        isVisible={isExplained}
        handleCloseDrawer={() => setExplained(false)}
        title={extraInfo?.title ?? label}
        description={extraInfo?.description ?? ''}
      />
    </>
  );
};

/** The interest that a card adds to the total. */
export const CardSurchargeLine = () => {
  const { selectedPaymentMethods, total, totalWithInterests } = useCheckout();
  const surcharge = totalWithInterests - total;
  return selectedPaymentMethods[0] === 'CREDIT_CARD' && surcharge > 0 ? (
    <SummaryLine name="Acréscimo do cartão" value={formatAmount(surcharge)} />
  ) : null;
};

/** A fee of zero may have its own text. */
export const formatFee = ({ value, valueLabel }: TariffFee) =>
  value || !valueLabel ? formatAmount(value ?? 0) : valueLabel;
