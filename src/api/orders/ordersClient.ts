import { path } from '@/platform/http';
import { findMissing, type Needs, asNeeded } from '@/platform/needs';

import { isUnderWay } from '../checkout/attemptedOrders';
import { sentAttempts } from '../checkout/sentPayments';
import { justDone } from '../justDone';
import { lookOnceMore, queryClient } from '../queryClient';
import { gateway } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';
import { asChanged } from './changedOrders';
import type { Order, OrderDeadlineInfos, OrderSchedule } from './order';

const DEADLINES = { title: 'string', steps: [{ title: 'string', description: 'string' }] } as const;

const schedules = justDone<OrderSchedule>(
  'scheduleMethods',
  ({ paymentMethod }) => paymentMethod,
  () => lookOnceMore('OrderScheduledDetails'),
);

export const ordersClient = {
  fetchOrders: async (tracing?: TracingOptions) => {
    const none = mayHaveOrders() ? undefined : [];
    const { data } = await gateway.get<Partial<Order>[]>('/orders?newTimeline=true', { tracing, needs: [], none });
    const orders = readOrders(data);
    if (data.length > 0 && orders.length === 0) throw new Error('Nenhum pedido legível na resposta');
    return asChanged(orders);
  },

  /** The expected end date of an order that the person is about to place. It is a text. */
  fetchExpectedDate: async (
    mainService: string,
    vehicleUf: string,
    paymentMethod: string,
    tracing?: TracingOptions,
  ) => {
    const address = path`/v2/order/expected-date?mainService=${mainService}&vehicleUf=${vehicleUf}&paymentMethod=${paymentMethod}`;
    return (await gateway.get<{ label: string }>(address, { tracing, needs: { label: 'string' } })).data;
  },

  getOrderDeadlineInfos: async (mainService: string, hasDebits: boolean, tracing?: TracingOptions) => {
    const address = path`/v2/order/deadline-infos?mainService=${mainService}&hasDebits=${hasDebits}`;
    return (await gateway.get<OrderDeadlineInfos>(address, { tracing, needs: DEADLINES })).data;
  },

  cancelOrder: async (orderId: Order['id'], tracing?: TracingOptions) => {
    await gateway.post(path`/v2/orders/id/${orderId}/cancel`, {}, { tracing });
  },

  postProgramedPayment: (
    orderId: Order['id'],
    paymentMethod: OrderSchedule['paymentMethod'],
    type: OrderSchedule['type'],
    tracing?: TracingOptions,
  ) => gateway.post('/order-scheduler', { orderId, paymentMethod, type }, { tracing }),

  putProgramedPayment: async (
    orderId: Order['id'],
    orderSchedulerId: SchedulerId,
    paymentMethod: OrderSchedule['paymentMethod'],
    type: OrderSchedule['type'],
    tracing?: TracingOptions,
  ) => {
    const address = path`/order-scheduler/${orderSchedulerId}`;
    const answer = await gateway.put(address, { orderId, paymentMethod, type }, { tracing });
    const former = paymentMethod === 'PIX' ? 'BOLETO' : 'PIX';
    schedules.note(orderSchedulerId, { paymentMethod: former, type }, { paymentMethod, type });
    return answer;
  },

  deleteProgramedPayment: (orderSchedulerId: SchedulerId, tracing?: TracingOptions) =>
    gateway.delete(path`/order-scheduler/${orderSchedulerId}`, { tracing }),

  getProgramedPayment: async (orderSchedulerId: SchedulerId, tracing?: TracingOptions) => {
    const address = path`/order-scheduler/${orderSchedulerId}`;
    const { data } = await gateway.get<OrderSchedule>(address, { tracing, needs: { paymentMethod: 'string' } });
    return schedules.read(String(orderSchedulerId), data) ?? data;
  },
};

/**
 * True if the app knows of orders, or has sent one. Then an empty answer doesn't prove that there are none. Orders that were
 * made a moment ago don't count: the service may not list them yet, and `asChanged` adds them.
 */
const mayHaveOrders = () => {
  const sent = sentAttempts.get();
  const added = sent.filter((one) => one.orderId && isUnderWay(one, Date.now()));
  const known = queryClient.getQueryData<Order[]>(['orders']) ?? [];
  return sent.length > added.length || known.some(({ id }) => !added.some(({ orderId }) => orderId === String(id)));
};

type SchedulerId = NonNullable<Order['orderSchedulerId']>;

/** One invalid record must not hide the others, so it is left out. */
export const readOrders = (records: Partial<Order>[]) =>
  records
    .filter(isOrder)
    .map((order): Order => Object.assign({ main_service: '', license_plate: '' }, withoutOddParts(order)));

const isOrder = (order: Partial<Order>): order is Pick<Order, 'id' | 'status'> =>
  Boolean(order.id) && typeof order.status === 'string';

/** An invalid field must not remove its whole order either. It counts as missing. */
const withoutOddParts = <Whole extends object>(order: Whole) =>
  Object.fromEntries(
    Object.entries(asNeeded(order, PARTS)).filter(([name, value]) => !findMissing(value, PARTS[name])),
  ) as Whole;

const PARTS: Record<string, unknown> = {
  main_service: 'string',
  license_plate: 'string',
  brand: 'string',
  model: 'string',
  created_at: 'string',
  updated_at: 'string',
  expected_short_date_string: 'string',
  payment_code: 'string',
  billet_code: 'string',
  billet_link: 'string',
  payment_expiration_date: 'string',
  receipt_url: 'string',
  receipt_date: 'string',
  service_fee_label: 'string',
  vehicle_id: 'number',
  service_fee: 'number',
  total_price: 'number',
  total_gateway_value: 'number',
  timeline: [],
  order_items: [],
  refunds: [],
  disclaimer: { text: 'string' },
  nextOrderItems: {
    NEXT_IPVA_QUOTA: {
      nextQuotaNumber: 'number',
      lastQuotaNumber: 'number',
      nextQuotaValue: 'number',
      nextQuotaDueDate: 'string',
    },
  },
} satisfies Needs<Order>;
