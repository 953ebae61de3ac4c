import type { Order } from '@/api/orders/order';

/** The licensing that is under way for a vehicle. */
export const findLicensingOrder = (orders: Order[], licensePlate: string) =>
  orders.find(
    ({ license_plate, main_service, status }) =>
      license_plate === licensePlate && main_service === 'LICENCIAMENTO' && status === 'EM_ANDAMENTO',
  );

/** Whether an order for the vehicle's fines has paid, or may still pay, the fee for unblocking it. */
export const isFeePaid = (orders: Order[], licensePlate: string) =>
  orders.some(
    ({ license_plate, main_service, status, payment_status = '', isRenainfWithFee }) =>
      license_plate === licensePlate &&
      main_service === 'MULTA' &&
      isRenainfWithFee &&
      status !== 'CANCELADO' &&
      !['DENIED', 'EXPIRED'].includes(payment_status),
  );
