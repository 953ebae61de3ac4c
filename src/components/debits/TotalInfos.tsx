import { useNavigation } from '@react-navigation/native';
import { Fragment } from 'react';

import { AttachStep, SPOT_MARGIN } from '@/components/tour/AttachStep';
import { Box, Disclaimer, Icons, Row, Separator, Tip, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useAvailablePaymentMethods } from '@/hooks/checkout/useAvailablePaymentMethods';

import { usePaymentMethodRows } from './paymentMethods';
import { PaymentOptions, type OpenPayment } from './PaymentOptions';
import { TotalPreviewInfos } from './TotalPreviewInfos';

type TotalInfosProps = {
  /** In centavos. In the checkout, the total of the selected items. */
  total: number;
  isInCheckout: boolean;
  openPayment: OpenPayment;
  isPaymentEnabled?: boolean;
  hasPurchaseDebits: boolean;
};

/** The total, and the ways to pay it. */
export const TotalInfos = ({
  total,
  isInCheckout,
  openPayment,
  isPaymentEnabled,
  hasPurchaseDebits,
}: TotalInfosProps) => {
  const hasMethods = !(isInCheckout && isPaymentEnabled) && hasPurchaseDebits;
  return (
    <Box>
      <AttachStep groups={[{ id: 'ipva', index: 2 }]} style={SPOT_MARGIN}>
        <TotalPreviewInfos total={total} isPaymentEnabled={isPaymentEnabled} />
      </AttachStep>
      {hasMethods && (
        <Box py="16px">
          <Separator color="neutral_light" />
        </Box>
      )}
      {hasMethods && (
        <AttachStep groups={[{ id: 'ipva', index: 3 }]} style={SPOT_MARGIN}>
          {isInCheckout ? <PaymentOptions openPayment={openPayment} /> : <PaymentList />}
        </AttachStep>
      )}
      {/* It may come late. Below the payment methods it moves none of them. */}
      {isInCheckout && <ForbiddenMethods />}
    </Box>
  );
};

/** Explains why the selected items can't be paid with every method. */
const ForbiddenMethods = () => {
  const { message } = useAvailablePaymentMethods();
  return message ? (
    <Box pt="16px">
      <Disclaimer color="YELLOW" iconName="Info" text={message} />
    </Box>
  ) : null;
};

/** Shows the payment methods outside the checkout, and opens it. */
const PaymentList = () => {
  const navigation = useNavigation();
  return (
    <TouchArea role="link" onPress={() => navigation.navigate('CheckoutStack')}>
      <Typography type="button" mb="8px">
        Meios de pagamento
      </Typography>
      {usePaymentMethodRows().map(({ method, icon, summary, isNew }, index) => (
        <Fragment key={method}>
          {index > 0 && <Separator />}
          <Row alignItems="center" py="12px">
            <Icons icon={icon} />
            <Box flex={1} ml="16px">
              <Typography type="body2">{summary}</Typography>
            </Box>
            {isNew && <Tip type="INFO" text="Novo" />}
          </Row>
        </Fragment>
      ))}
    </TouchArea>
  );
};
