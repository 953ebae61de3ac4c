import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { Order } from '@/api/orders/order';
import { Loading } from '@/components/feedback/Loading';
import { Box, SubpageHeader, colors } from '@/design-system';
import { useParams } from '@/hooks/navigation/useParams';
import { useOrders } from '@/hooks/orders/useOrders';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { HowToUnblock } from './HowToUnblock';

/** Explains why there is no document yet after a paid licensing, and what the person can do. */
export const RenainfDebits = () => {
  const insets = useSafeAreaInsets();
  const params = useParams<'RenainfDebits'>();
  const vehicle = useVehicle();
  const orders = useOrders();
  const { licensePlate } = vehicle.data;
  const order = params.licOrder ?? findLicensingOrder(orders.data, licensePlate);
  const isLoading = vehicle.isLoading || orders.isLoading;
  const [hasOpened, setOpened] = useState(false);
  if (!isLoading && !hasOpened) setOpened(true);

  return (
    <Box flex={1} pt={insets.top} bg={colors.neutral_white}>
      <Box px="16px">
        <SubpageHeader leftIcon="Fechar" title="Multas Renainf" />
      </Box>
      {hasOpened ? (
        <HowToUnblock
          order={order}
          licensePlate={licensePlate}
          canAskRefund={Boolean(order && !isFeePaid(orders.data, order.license_plate))}
        />
      ) : (
        <Loading />
      )}
    </Box>
  );
};

/** A vehicle's licensing order that is in process. */
const findLicensingOrder = (orders: Order[], licensePlate: string) =>
  orders.find(
    ({ license_plate, main_service, status }) =>
      license_plate === licensePlate && main_service === 'LICENCIAMENTO' && status === 'EM_ANDAMENTO',
  );

/** True if an order for the vehicle's fines has paid the fee for unblocking it, or may still pay it. */
const isFeePaid = (orders: Order[], licensePlate: string) =>
  orders.some(
    ({ license_plate, main_service, status, payment_status = '', isRenainfWithFee }) =>
      license_plate === licensePlate &&
      main_service === 'MULTA' &&
      isRenainfWithFee &&
      status !== 'CANCELADO' &&
      !['DENIED', 'EXPIRED'].includes(payment_status),
  );
