import { AttachStep, SPOT_MARGIN } from '@/components/tour/AttachStep';
import { Box, Disclaimer, Separator } from '@/design-system';
import { useAvailablePaymentMethods } from '@/hooks/checkout/useAvailablePaymentMethods';

import { PaymentList } from './PaymentList';
import { type OpenPayment, PaymentOptions } from './PaymentOptions';
import { TotalPreviewInfos } from './TotalPreviewInfos';

type TotalInfosProps = {
  /** Centavos; what is selected in the checkout. */
  total: number;
  isInCheckout: boolean;
  openPayment: OpenPayment;
  isPaymentEnabled?: boolean;
  hasPurchaseDebits: boolean;
};

/** What there is to pay, and how it can be paid. */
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
      {isInCheckout && <ForbiddenMethods />}
      {hasMethods && (
        <AttachStep groups={[{ id: 'ipva', index: 3 }]} style={SPOT_MARGIN}>
          {isInCheckout ? <PaymentOptions openPayment={openPayment} /> : <PaymentList />}
        </AttachStep>
      )}
    </Box>
  );
};

/** Why something that is selected can't be paid in every way. */
const ForbiddenMethods = () => {
  const { message } = useAvailablePaymentMethods();
  return message ? (
    <Box pb="16px">
      <Disclaimer color="YELLOW" iconName="Info" text={message} />
    </Box>
  ) : null;
};
