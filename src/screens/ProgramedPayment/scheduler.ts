import { queryOptions, useQuery } from '@tanstack/react-query';

import { noteSchedule } from '@/api/orders/changedOrders';
import type { Order, OrderSchedule } from '@/api/orders/order';
import { ordersClient } from '@/api/orders/ordersClient';
import { queryClient, type QueryName } from '@/api/queryClient';
import { changeOrFind, NotKnownYet } from '@/api/sendOrFind';
import { readOrder } from '@/hooks/orders/readOrder';
import { reportError } from '@/platform/crashReporter';
import { fetchAnnounced } from '@/push/fetchAnnounced';
import { withinTime } from '@/utils/withinTime';

import type { PaymentMethod } from './flow';

const TRACING = { useCase: 'PROGRAMED_PAYMENT' } as const;

/** How the order's next instalments will be paid. Without scheduled payments, there are no data. */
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

/** Schedules the next instalments, or changes the payment method of scheduled ones. */
export const programPayment = (
  order: Order,
  method: PaymentMethod,
  type: OrderSchedule['type'] = 'NEXT_IPVA_QUOTA',
) => {
  const { id, orderSchedulerId } = order;
  const send = () =>
    orderSchedulerId
      ? ordersClient.putProgramedPayment(id, orderSchedulerId, method, type, TRACING)
      : ordersClient.postProgramedPayment(id, method, type, TRACING);
  const isDone = async () => {
    const programme = (await readOrder(id))?.orderSchedulerId;
    if (!programme) return false;
    const details = await queryClient.fetchQuery({ ...detailsOf(programme), staleTime: 0 });
    return details.paymentMethod === method;
  };
  const place = orderSchedulerId ? 'Erro na atualização do pedido automático' : 'Erro na criação de pedido automático';
  // With another method, the order was and stays programmed.
  return settle(send, isDone, () => orderSchedulerId || noteSchedule(order, true), place);
};

export const cancelProgramedPayment = (programmed: Order) => {
  const { id, orderSchedulerId } = programmed;
  const send = () => ordersClient.deleteProgramedPayment(orderSchedulerId!, TRACING);
  const isDone = async () => {
    const order = await readOrder(id);
    return Boolean(order && !order.orderSchedulerId);
  };
  const note = () => noteSchedule(programmed, false);
  return settle(send, isDone, note, 'Erro no cancelamento do pedido automático', ['orders']);
};

/** Ends when the order shows the change, or a short time later. If the order can't be loaded, the result is the same. */
const settle = async (
  send: () => Promise<unknown>,
  isDone: () => Promise<boolean>,
  note: () => unknown,
  place: string,
  changed: QueryName[] = ['orders', 'OrderScheduledDetails'],
) => {
  try {
    await changeOrFind(
      async () => Boolean(await send()),
      async () => (await isDone()) || undefined,
    );
    note();
  } catch (error) {
    reportError(place, error);
    throw error;
  } finally {
    await withinTime(Promise.all(changed.map(fetchAnnounced)), LONGEST_LOOK).catch(() => undefined);
  }
};

const LONGEST_LOOK = 5000;

/** The message if the change failed, or if its result is unknown. */
export const schedulerFailure = (error: unknown, failure: string) =>
  error instanceof NotKnownYet
    ? 'Não recebemos a confirmação. Acompanhe pelo pedido: ele mostra assim que soubermos.'
    : `${failure} Tente de novo.`;
