import { useQuery } from '@tanstack/react-query';

import type { Order, OrderSchedule } from '@/api/orders/order';
import { ordersClient } from '@/api/orders/ordersClient';
import { renew } from '@/api/queryClient';

import type { PaymentMethod } from './flow';

const TRACING = { useCase: 'PROGRAMED_PAYMENT' } as const;

/** How the order's next instalments will be paid; nothing while none is programmed. */
export const useOrderScheduledDetails = ({ orderSchedulerId }: Order) =>
  useQuery({
    queryKey: ['OrderScheduledDetails', orderSchedulerId],
    queryFn: () => ordersClient.getProgramedPayment(orderSchedulerId!, TRACING),
    retryOnMount: true,
    enabled: Boolean(orderSchedulerId),
  });

/** Programs the next instalments, or changes how those that are programmed will be paid. */
export const programPayment = (
  { id, orderSchedulerId }: Order,
  method: PaymentMethod,
  type: OrderSchedule['type'] = 'NEXT_IPVA_QUOTA',
) =>
  thenLookAgain(
    orderSchedulerId
      ? ordersClient.putProgramedPayment(id, orderSchedulerId, method, type, TRACING)
      : ordersClient.postProgramedPayment(id, method, type, TRACING),
  );

export const cancelProgramedPayment = ({ orderSchedulerId }: Order) =>
  thenLookAgain(orderSchedulerId ? ordersClient.deleteProgramedPayment(orderSchedulerId, TRACING) : undefined);

/** Only the order itself says whether it is programmed, also where the answer got lost. Whether it can be asked changes nothing. */
const thenLookAgain = async (write?: Promise<unknown>) => {
  const lookAgain = () => Promise.all([renew(['orders']), renew(['OrderScheduledDetails'])]);
  try {
    await write;
  } catch (error) {
    void lookAgain();
    throw error;
  }
  await lookAgain();
};
