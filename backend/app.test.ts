import { backend, createOrder, fetchFromBackend } from '@test/backend';
import { setClock } from '@test/comeBack';

import type { Order } from '../src/api/orders/order';
import type { User } from './seed/seed';
import { makeToken } from './signedIn';

const call = async (method: string, path: string, { body, userId }: { body?: object; userId?: string } = {}) => {
  const answer = await fetchFromBackend(path, {
    method,
    body: body && JSON.stringify(body),
    headers: userId ? { Authorization: `Bearer ${makeToken(userId)}` } : {},
  });
  return { status: answer.status, body: (await answer.json()) as Record<string, unknown> };
};

beforeEach(() => {
  backend.db.users = {
    '11911111111': { id: 'ana', phone: '11911111111', vehicleIds: [101], lastVehicleId: 101 },
    '11922222222': { id: 'bia', phone: '11922222222', vehicleIds: [102], lastVehicleId: 102 },
  };
});

it.each([
  ['no token', undefined, 401],
  ['a stranger', 'carla', 401],
  ['another user', 'bia', 404],
  ['the owner', 'ana', 200],
])('answers %s about a vehicle with its own status', async (_, userId, status) => {
  expect((await call('GET', '/get-vehicle/id/101', { userId })).status).toBe(status);
});

it('changes the vehicle of who saves a plate, and of nobody else', async () => {
  await call('POST', '/v2/save-plate', { userId: 'ana', body: { plate: 'mul4t04' } });

  expect(backend.db.users['11911111111']).toMatchObject({ lastVehicleId: 103, vehicleIds: [101, 103] });
  expect(backend.db.users['11922222222']!.lastVehicleId).toBe(102);
  expect((await call('GET', '/user-with-car', { userId: 'ana' })).body).toMatchObject({
    data: { searchedPlates: ['ABC1D23', 'MUL4T04'] },
  });
});

it.each([
  ['/_local/state', undefined, 200],
  ['/_local/state', 'http://localhost:8081', 200],
  ['/_local/state', 'https://exemplo.com', 403],
  ['/_local/state', 'null', 403],
  ['http://exemplo.com:4000/_local/state', undefined, 403],
  // The page that encrypts cards is isolated, so its origin is "null" too. It needs this script.
  ['/card-gateways/adyen.js', 'null', 200],
])('shows %s to a page of %s: %s', async (path, origin, status) => {
  const headers: HeadersInit = origin ? { origin } : {};
  expect((await fetchFromBackend(path, { headers })).status).toBe(status);
});

it('is steered: patches, faults, a log of calls, and back to the seed', async () => {
  await call('PATCH', '/_local/state', { body: { appUpdate: { text: 'Atualize', action: null } } });
  expect((await call('GET', '/settings/check/update')).body).toEqual({ text: 'Atualize', newVersionAvailable: false });

  await call('POST', '/_local/faults', { body: { method: 'GET', path: '/settings/*', status: 503 } });
  expect((await call('GET', '/settings/check/update')).status).toBe(503);
  expect((await call('GET', '/settings/check/update')).status).toBe(200);

  await call('POST', '/_local/faults', { body: { method: 'GET', path: '/settings/*', status: 0 } });
  await expect(call('GET', '/settings/check/update')).rejects.toThrow();

  expect((await call('GET', '/nada')).status).toBe(404);
  expect((await call('GET', '/_local/requests?path=/settings/*')).body).toHaveLength(4);

  await call('POST', '/_local/reset');
  expect((await call('GET', '/settings/check/update')).body).toMatchObject({ text: '', action: '' });
});

describe('behind', () => {
  const now = Date.now();

  beforeEach(async () => {
    setClock(now);
    await call('PATCH', '/_local/state', { body: { lag: 3000 } });
  });
  afterEach(() => jest.useRealTimers());

  it('takes what is sent at once, and shows it late', async () => {
    const save = { userId: 'ana', body: { plate: 'MUL4T04' } };
    await call('POST', '/v2/save-plate', save);
    const look = async () => {
      const { body } = await call('GET', '/user-with-car', { userId: 'ana' });
      return [(body.data as User).searchedPlates, (await call('GET', '/get-vehicle/id/103', { userId: 'ana' })).status];
    };
    expect((await call('POST', '/verify-user', { userId: 'ana' })).body).toMatchObject({
      user: { searchedPlates: ['ABC1D23', 'MUL4T04'] },
    });
    jest.setSystemTime(now + 2999);
    expect(await look()).toEqual([['ABC1D23'], 404]);
    jest.setSystemTime(now + 3000);
    expect(await look()).toEqual([['ABC1D23', 'MUL4T04'], 200]);
  });

  it('shows late what happens elsewhere, too, but does it once', async () => {
    const { id } = createOrder(
      backend,
      { user: backend.db.users['11911111111']!, vehicle: backend.db.vehicles[101] },
      { main_service: 'IPVA', payment_method: 'PIX', items: [], service_fee: 0, total_price: 10 },
    );
    const look = async () => {
      const orders = (await call('GET', '/orders', { userId: 'ana' })).body as unknown as Order[];
      return orders.find((order) => order.id === id)?.payment_status;
    };
    expect(await look()).toBeUndefined();
    jest.setSystemTime(now + 3000);
    await call('POST', `/_local/orders/${id}/pay`);
    expect(await look()).toBe('PENDING');
    jest.setSystemTime(now + 6000);
    expect(await look()).toBe('PAID');
    expect(backend.messages.filter(({ data }) => data.orderId === String(id))).toHaveLength(1);
  });

  it('knows at once who has signed up, and who is gone', async () => {
    await call('POST', '/sms-code', { body: { phone: '11933333333' } });
    const code = backend.db.codes['11933333333'];
    await call('POST', '/verify-code', { body: { phone: '11933333333', code } });
    const { id: userId } = backend.db.users['11933333333']!;
    expect((await call('GET', '/user-with-car', { userId })).body).toMatchObject({ data: { searchedPlates: [] } });
    await call('DELETE', '/user', { userId });
    expect((await call('GET', '/user-with-car', { userId })).status).toBe(401);
  });
});
