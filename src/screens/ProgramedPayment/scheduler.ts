import { queryOptions, useQuery } from '@tanstack/react-query';

import type { Order, OrderSchedule } from '@/api/orders/order';
import { ordersClient } from '@/api/orders/ordersClient';
import { queryClient, type QueryName, renew } from '@/api/queryClient';
import { reportError } from '@/platform/crashReporter';
import { withinTime } from '@/utils/withinTime';

import type { PaymentMethod } from './flow';

const TRACING = { useCase: 'PROGRAMED_PAYMENT' } as const;

/** How the order's next instalments will be paid; nothing while none is programmed. */
export const useOrderScheduledDetails = ({ orderSchedulerId }: Order) =>
  useQuery({ ...detailsOf(orderSchedulerId), retryOnMount: true, enabled: Boolean(orderSchedulerId) });

const detailsOf = (orderSchedulerId: Order['orderSchedulerId']) =>
  queryOptions({
    queryKey: ['OrderScheduledDetails', orderSchedulerId],
    queryFn: () =>
      ordersClient.getProgramedPayment(orderSchedulerId!, TRACING).catch((error) => {
        reportError('Erro na busca dos detalhes do pedido automático', error);
        throw error;
      }),
  });

/** Programs the next instalments, or changes how those that are programmed will be paid. */
export const programPayment = (
  { id, orderSchedulerId }: Order,
  method: PaymentMethod,
  type: OrderSchedule['type'] = 'NEXT_IPVA_QUOTA',
) => {
  const isDone = async () => {
    const programme = findOrder(id)?.orderSchedulerId;
    return Boolean(programme) && (await queryClient.fetchQuery(detailsOf(programme))).paymentMethod === method;
  };
  const write = orderSchedulerId
    ? ordersClient.putProgramedPayment(id, orderSchedulerId, method, type, TRACING)
    : ordersClient.postProgramedPayment(id, method, type, TRACING);
  const place = orderSchedulerId ? 'Erro na atualização do pedido automático' : 'Erro na criação de pedido automático';
  return settle(write, place, ['orders', 'OrderScheduledDetails'], isDone);
};

export const cancelProgramedPayment = ({ id, orderSchedulerId }: Order) => {
  const isDone = async () => {
    const order = findOrder(id);
    return Boolean(order && !order.orderSchedulerId);
  };
  const write = ordersClient.deleteProgramedPayment(orderSchedulerId!, TRACING);
  return settle(write, 'Erro no cancelamento do pedido automático', ['orders'], isDone);
};

const findOrder = (id: Order['id']) => queryClient.getQueryData<Order[]>(['orders'])?.find((order) => order.id === id);

/** An answer that got lost may have been a yes. Only the order itself says whether it is programmed. */
const settle = async (write: Promise<unknown>, place: string, changed: QueryName[], isDone: () => Promise<boolean>) => {
  // Whether it can be asked changes nothing.
  const lookAgain = () =>
    withinTime(Promise.all(changed.map((name) => renew([name]))), LONGEST_LOOK).catch(() => undefined);
  try {
    await write;
  } catch (error) {
    reportError(place, error);
    await lookAgain();
    if (await withinTime(isDone(), LONGEST_LOOK).catch(() => false)) return;
    throw error;
  }
  await lookAgain();
};

const LONGEST_LOOK = 5000;
