import { Fragment } from 'react';

import type { CheckoutPaymentMethod } from '@/api/checkout/checkoutRecords';
import { Box, type ColorName, colors, type IconName, Icons, Separator, Tip, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useAvailablePaymentMethods } from '@/hooks/checkout/useAvailablePaymentMethods';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { useIsPaymentBlocked } from '@/hooks/checkout/useIsLicensingBlocked';

import { usePaymentMethodRows } from './paymentMethods';

/** Opens the payment, with the method if the person pressed one. */
export type OpenPayment = (payment?: { paymentMethod?: CheckoutPaymentMethod }) => void;

/** The payment methods for the current purchase. Methods that can't pay it are greyed. */
export const PaymentOptions = ({ openPayment }: { openPayment: OpenPayment }) => {
  const { data: available } = useAvailablePaymentMethods();
  const { total, servicesPayload } = useCheckout();
  const rows = usePaymentMethodRows();
  const isBlocked = useIsPaymentBlocked();
  if (available.length === 0) return null;

  return (
    <Box>
      <Typography type="button" mb="8px">
        Meios de pagamento
      </Typography>
      <Box borderWidth={1} borderColor={colors.neutral_light} borderRadius="8px" px="16px">
        {rows.map(({ method, isNew, ...row }, index) => {
          const isAvailable = available.includes(method) && !isBlocked;
          return (
            <Fragment key={method}>
              {index > 0 && <Separator />}
              <PaymentOption
                {...row}
                // A service can't be paid in instalments.
                description={servicesPayload && method === 'CREDIT_CARD' ? 'À vista' : row.description}
                isNew={isNew && isAvailable}
                isGreyed={!isAvailable}
                disabled={!isAvailable || !total}
                onPress={() => openPayment({ paymentMethod: method })}
              />
            </Fragment>
          );
        })}
      </Box>
    </Box>
  );
};

type PaymentOptionProps = {
  title: string;
  description?: string;
  icon: IconName;
  iconColor: ColorName;
  background: ColorName;
  isNew?: boolean;
  isGreyed: boolean;
  disabled: boolean;
  onPress: () => void;
};

const PaymentOption = ({
  title,
  description,
  icon,
  iconColor,
  background,
  isNew,
  isGreyed,
  ...press
}: PaymentOptionProps) => (
  <TouchArea {...press} style={{ flexDirection: 'row', alignItems: 'center', minHeight: 64, paddingVertical: 8 }}>
    <Box p="8px" borderRadius="8px" bg={colors[isGreyed ? 'neutral_lightest' : background]}>
      <Icons icon={icon} fill={colors[isGreyed ? 'neutral_medium' : iconColor]} />
    </Box>
    <Box flex={1} ml="16px">
      <Typography type="body2" weight={500} color={isGreyed ? 'neutral_medium' : 'neutral_darkest'}>
        {title}
      </Typography>
      {description ? (
        <Typography type="caption" color={isGreyed ? 'neutral_medium' : 'brand_primary_darkest'}>
          {description}
        </Typography>
      ) : null}
    </Box>
    {isNew && <Tip type="INFO" text="Novo" />}
  </TouchArea>
);
