/*
 * Draws what is being bought as a single row with a name and a price, and the payment options
 * below it. The digital document builds its row from the services and the licensing data, while
 * another service brings its texts along. Both hide the options once isPaymentEnabled is true.
 */
import type { ServicesPayload } from '@/api/checkout/checkoutRecords';
import { Box, colors, Typography } from '@/design-system';
import { TextRow } from '@/design-system/TextRow';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { useTarvioServices } from '@/hooks/services/useTarvioServices';
import { useVehicleLicensingInfos } from '@/hooks/vehicle/useVehicleLicensingInfos';
import { formatAmount } from '@/utils/money';

import { type OpenPayment, PaymentOptions } from './PaymentOptions';

/** These items replace the debits in the list while the person buys something else. */

type DigitalDocumentCardProps = { openPayment: OpenPayment; isPaymentEnabled?: boolean };

/**
 * An amount in cents, shown as R$ 9,90. It stands in while there is no ecrlvService to give the
 * fee.
 */
const USUAL_FEE = 990;

export const DigitalDocumentCard = ({ openPayment, isPaymentEnabled }: DigitalDocumentCardProps) => {
  const { ecrlvService } = useTarvioServices().data;
  const { lastLicensePaid } = useVehicleLicensingInfos().data;
  return (
    <Box>
      <Item
        // The document is for the year of the last paid licensing. That year is 0 while it isn't known.
        name={`CRLV Digital ${lastLicensePaid || ''}`.trim()}
        price={formatAmount(ecrlvService?.fee.value ?? USUAL_FEE)}
      />
      {!isPaymentEnabled && <PaymentOptions openPayment={openPayment} />}
    </Box>
  );
};

type ServiceItemProps = { servicesPayload: ServicesPayload; openPayment: OpenPayment; isPaymentEnabled?: boolean };

/**
 * The price arrives as finished text, so it isn't formatted again.
 */
export const ServiceItem = ({ servicesPayload, openPayment, isPaymentEnabled }: ServiceItemProps) => (
  <Box>
    <Item name={servicesPayload.itemDescription} price={servicesPayload.formattedPrice} />
    {!isPaymentEnabled && <PaymentOptions openPayment={openPayment} />}
  </Box>
);

/**
 * Normally the name gets 150px and at most two lines. With little room both limits go, so that a
 * long name isn't cut off.
 */
const Item = ({ name, price }: { name: string; price: string }) => (
  <TextRow
    alignItems="center"
    justifyContent="space-between"
    p="16px"
    mb="16px"
    borderRadius="8px"
    bg={colors.neutral_lightest}
  >
    <Typography {...(!useHasLittleRoom() && { numberOfLines: 2, width: '150px' })}>{name}</Typography>
    <Typography weight={700}>{price}</Typography>
  </TextRow>
);
