import { Hono } from 'hono';

import type { Debit } from '../src/api/debits/debits.ts';
import { CANCELLED_BOLETO, type Order } from '../src/api/orders/order.ts';
import { givePlan } from './assistance.ts';
import type { Backend } from './backend.ts';
import { notify } from './notification.ts';
import { announce } from './push.ts';
import { deadlinesOf } from './seed/deadlines.ts';
import { debitsResponse, licensingYear, ruledOutBy } from './seed/debits.ts';
import { expectedDates, type Move, moved, newOrder, type Purchase } from './seed/orders.ts';
import type { Notice, User } from './seed/seed.ts';
import type { VehicleSeed } from './seed/vehicles.ts';
import { type SignedIn, signedIn } from './signedIn.ts';

/** People's orders. */
export const orders = (backend: Backend) =>
  new Hono<SignedIn>()
    .use('/orders', signedIn(backend))
    .use('/v2/order/*', signedIn(backend))
    .use('/v2/orders/*', signedIn(backend))
    .get('/orders', (context) => {
      const own = ordersOf(backend, context.var.user);
      for (const { id } of own.filter(isOverdue)) moveOrder(backend, id, 'expire');
      return context.json(ordersOf(backend, context.var.user).map(({ userId, ...order }) => order));
    })
    .get('/v2/order/expected-date', (context) => context.json({ label: expectedDates().expected_short_date_string }))
    .get('/v2/order/deadline-infos', (context) =>
      context.json(deadlinesOf(context.req.query('mainService'), context.req.query('hasDebits') === 'true')),
    )
    .post('/v2/orders/id/:id/cancel', (context) => {
      const order = ordersOf(backend, context.var.user).find(({ id }) => String(id) === context.req.param('id'));
      if (!order) return context.json({ error: { code: 'NOT_FOUND' } }, 404);
      if (!order.isCancelable) return context.json({ error: { code: 'NOT_CANCELABLE' } }, 409);
      moveOrder(backend, order.id, 'cancel');
      return context.json({});
    });

type Buyer = { user: User; vehicle?: VehicleSeed };

/** Makes an order. Its items name the debits by their ids. From then on, these debits are in process. */
export const createOrder = (backend: Backend, { user, vehicle }: Buyer, purchase: Purchase): Order => {
  const { db } = backend;
  const plate = vehicle?.licensePlate ?? '';
  const id =
    Math.max(FIRST_ORDER, ...Object.values(db.orders).flatMap((list) => list.map((order) => Number(order.id)))) + 1;
  const order = {
    ...newOrder(id, { nextOrderItems: vehicle && nextQuota(backend, plate, purchase), ...purchase }),
    vehicle_id: vehicle?.id,
    license_plate: plate,
    brand: vehicle?.brand,
    model: vehicle?.model,
  };
  (db.orders[plate] ??= []).unshift({ ...order, userId: user.id });
  changeDebits(backend, order, (debit) => ({ ...debit, inProcess: true }));
  if (order.payment_status === 'PAID') givePlan(backend, order);
  return order;
};

const FIRST_ORDER = 90_000;

/** Changes the state of an order and its debits, and tells the person. */
export const moveOrder = (backend: Backend, id: Order['id'], move: Move) => {
  const { orders: all, users } = backend.db;
  const list = Object.values(all).find((some) => some.some((order) => String(order.id) === String(id)));
  const place = list?.findIndex((order) => String(order.id) === String(id)) ?? -1;
  if (!list || place < 0) return undefined;

  const former = list[place]!;
  const order = moved(former, move);
  list[place] = order;
  if (order.payment_status === 'PAID' && former.payment_status !== 'PAID') {
    givePlan(backend, order);
    // A bank may report a boleto that was cancelled here.
    changeDebits(backend, order, (debit) => ({ ...debit, inProcess: true }));
  }
  if (order.status === 'CONCLUIDO') changeDebits(backend, order, () => undefined);
  if (order.status === 'CANCELADO') changeDebits(backend, order, (debit) => ({ ...debit, inProcess: false }));
  for (const user of Object.values(users).filter((one) => ordersOf(backend, one).includes(order))) {
    announce(backend, { topic: `order-${user.phone}-status`, data: { orderId: String(id) } });
    notify(backend, user, noticeOf(order, move));
  }
  return order;
};

const NEWS: Record<Move, [title: string, themeStatus: Notice['themeStatus'], text: string]> = {
  pay: ['Pagamento confirmado', 'SUCCESS', 'Recebemos o seu pagamento e já estamos cuidando do seu pedido.'],
  block: ['Seu veículo está bloqueado', 'ALERT', 'Multas Renainf seguram o seu pedido. Veja como resolver.'],
  unblock: ['Desbloqueio em andamento', 'INFO', 'O seu pedido continua assim que o bloqueio cair.'],
  conclude: ['Pedido concluído', 'SUCCESS', 'Está tudo pronto. O comprovante fica no seu pedido.'],
  refund: ['Estorno feito', 'INFO', 'Devolvemos um valor do seu pedido. O comprovante fica nele.'],
  cancel: ['Pedido cancelado', 'INFO', 'O seu pedido foi cancelado. Nada será cobrado.'],
  expire: ['Pagamento expirado', 'ERROR', 'O prazo do pagamento acabou, e o pedido foi cancelado.'],
  deny: ['Pagamento recusado', 'ERROR', 'O pagamento foi recusado, e o pedido foi cancelado.'],
};

const noticeOf = ({ id, payment_method }: Order, move: Move) => {
  const [title, themeStatus, news] = NEWS[move];
  const isBoleto = move === 'cancel' && payment_method === 'BOLETO';
  const text = isBoleto ? `O seu pedido foi cancelado. ${CANCELLED_BOLETO}` : news;
  const subtitle = `Pedido nº ${id}`;
  return {
    title,
    subtitle,
    text,
    themeStatus,
    theme: 'TRANSACIONAL',
    buttonText: 'Ver pedidos',
    link: 'tarvio://orders',
  };
};

/** The seed's orders come with the vehicle. An order that a person made belongs only to them. */
export const ordersOf = ({ db }: Backend, { id, vehicleIds }: User) => {
  const plates = new Set(vehicleIds.map((vehicleId) => db.vehicles[vehicleId]?.licensePlate));
  return Object.entries(db.orders).flatMap(([plate, list]) =>
    list.filter(({ userId }) => (userId ? userId === id : plates.has(plate))),
  );
};

/** A bank may need five working days to report that a boleto was paid. */
const isOverdue = ({ on_going, payment_status, payment_method, payment_expiration_date }: Order) =>
  on_going &&
  payment_status === 'PENDING' &&
  Date.parse(payment_expiration_date ?? '') < Date.now() - (payment_method === 'BOLETO' ? A_WEEK : 0);

const A_WEEK = 7 * 86_400_000;

/** Changes the debits that an order pays, or removes them. */
const changeDebits = ({ db }: Backend, order: Order, change: (debit: Debit) => Debit | undefined) => {
  const answer = db.debits[order.license_plate];
  const paid = order.order_items?.flatMap(({ id }) => (id ? [String(id)] : [])) ?? [];
  if (!answer || paid.length === 0) return;
  const before = answer.debits_groups.flatMap((group) => group.debits);
  const after = before.flatMap((debit) => (paid.includes(String(debit.id)) ? (change(debit) ?? []) : debit));
  const licensed = licensingYear(after) ? undefined : licensingYear(before);
  // If a debit was paid, other ways to pay the same thing disappear too.
  const settled = ruledOutBy(before.filter(({ id }) => !after.some((debit) => debit.id === id)));
  db.debits[order.license_plate] = debitsResponse(
    answer.debit_batch_id,
    after.filter(({ id }) => !settled.has(String(id))),
    licensed ?? answer.last_license_paid_year,
  );
};

/** The IPVA instalment that follows those being paid. */
const nextQuota = ({ db }: Backend, plate: string, { items }: Purchase): Order['nextOrderItems'] => {
  const quotas = db.debits[plate]?.debits_groups.flatMap(({ debits }) => debits).filter(({ quota }) => quota) ?? [];
  const paid = quotas.filter(({ id }) => items.some((item) => String(item.id) === String(id)));
  const next = paid.length > 0 && quotas.find(({ quota }) => Number(quota) > Math.max(...paid.map(quotaOf)));
  if (!next) return undefined;
  return {
    NEXT_IPVA_QUOTA: {
      nextQuotaNumber: quotaOf(next),
      lastQuotaNumber: Math.max(...quotas.map(quotaOf)),
      nextQuotaValue: next.amount,
      nextQuotaDueDate: `${next.dueDate}T15:00:00.000Z`,
    },
  };
};

const quotaOf = ({ quota }: Debit) => Number(quota);
