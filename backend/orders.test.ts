import { backend, fetchFromBackend } from '@test/backend';

import type { Order } from '../src/api/orders/order';
import { createOrder } from './orders';
import type { User } from './seed/seed';
import { makeToken } from './signedIn';

const ana: User = { id: 'ana', phone: '11911111111', vehicleIds: [101], lastVehicleId: 101 };
const bia: User = { id: 'bia', phone: '11922222222', vehicleIds: [101], lastVehicleId: 101 };

const call = async (method: string, path: string, { user = ana, body }: { user?: User; body?: object } = {}) => {
  const answer = await fetchFromBackend(path, {
    method,
    body: body && JSON.stringify(body),
    headers: { Authorization: `Bearer ${makeToken(user.id)}` },
  });
  return { status: answer.status, body: await answer.json() };
};
const listOrders = async (user = ana) => (await call('GET', '/orders', { user })).body as Order[];
const move = (id: Order['id'], name: string) => call('POST', `/_local/orders/${id}/${name}`);

const debits = () => backend.db.debits.ABC1D23!.debits_groups.flatMap((group) => group.debits);
const instalment = { id: 2, description: '3ª parcela', price: 41_237, service_type: 'IPVA' };
const buy = (payment_method: 'PIX' | 'BOLETO' | 'CARTAO') =>
  createOrder(
    backend,
    { user: ana, vehicle: backend.db.vehicles[101] },
    { main_service: 'IPVA', payment_method, items: [instalment], service_fee: 990 },
  );

beforeEach(() => {
  backend.db.users = { [ana.phone]: ana, [bia.phone]: bia };
});

it('keeps an order for its buyer, with its debits in process until they are paid for good', async () => {
  const { id } = buy('PIX');
  expect(await listOrders(bia)).toEqual([]);
  expect(await listOrders()).toMatchObject([
    { id, status: 'PENDENTE', payment_status: 'PENDING', total_price: 42_227 },
  ]);
  expect(debits().find((debit) => debit.id === 2)).toMatchObject({ inProcess: true });

  await move(id, 'pay');
  expect(await listOrders()).toMatchObject([{ status: 'EM_ANDAMENTO', isCancelable: false }]);
  expect((await call('POST', `/v2/orders/id/${id}/cancel`)).status).toBe(409);

  await move(id, 'conclude');
  const [{ receipt_url, timeline }] = (await listOrders()) as [Order];
  expect(timeline!.map(({ status }) => status)).toEqual(['DONE', 'DONE', 'DONE', 'DONE']);
  expect(debits().some((debit) => debit.id === 2)).toBe(false);
  expect((await fetchFromBackend(receipt_url!)).headers.get('content-type')).toBe('application/pdf');
  expect(backend.messages.slice(-2)).toMatchObject([
    { topic: 'order-11911111111-status' },
    { topic: 'notification-11911111111-user' },
  ]);
  expect(backend.db.notices.ana).toMatchObject([{ title: 'Pedido concluído' }, { title: 'Pagamento confirmado' }]);
});

it('gives the debits back when an order is cancelled by its buyer, or not paid in time', async () => {
  const { id } = buy('BOLETO');
  expect((await call('POST', `/v2/orders/id/${id}/cancel`, { user: bia })).status).toBe(404);
  expect((await call('POST', `/v2/orders/id/${id}/cancel`)).status).toBe(200);
  expect(debits().some(({ inProcess }) => inProcess)).toBe(false);
  expect((await listOrders())[0]).not.toHaveProperty('nextOrderItems');

  // The bank knows nothing of it.
  await move(id, 'pay');
  expect(await listOrders()).toMatchObject([{ status: 'EM_ANDAMENTO', on_going: true }]);
  expect(debits().find((debit) => debit.id === 2)).toMatchObject({ inProcess: true });
  await move(id, 'cancel');

  buy('PIX');
  backend.db.orders.ABC1D23![0]!.payment_expiration_date = '2020-01-01T12:00:00.000Z';
  expect(await listOrders()).toMatchObject([
    { status: 'CANCELADO', payment_status: 'EXPIRED' },
    { status: 'CANCELADO' },
  ]);
  expect(debits().some(({ inProcess }) => inProcess)).toBe(false);
});

it('programmes the instalment that follows', async () => {
  const { id, nextOrderItems } = buy('CARTAO');
  expect(nextOrderItems).toMatchObject({ NEXT_IPVA_QUOTA: { nextQuotaNumber: 4, lastQuotaNumber: 4 } });

  const body = { orderId: id, paymentMethod: 'PIX', type: 'NEXT_IPVA_QUOTA' };
  expect((await call('POST', '/order-scheduler', { body, user: bia })).status).toBe(404);
  await call('POST', '/order-scheduler', { body });
  const [{ orderSchedulerId }] = (await listOrders()) as [Order];
  await call('PUT', `/order-scheduler/${orderSchedulerId}`, { body: { ...body, paymentMethod: 'BOLETO' } });
  expect((await call('GET', `/order-scheduler/${orderSchedulerId}`)).body).toMatchObject({ paymentMethod: 'BOLETO' });
  await call('DELETE', `/order-scheduler/${orderSchedulerId}`);
  expect((await listOrders())[0]).not.toHaveProperty('orderSchedulerId');
});
