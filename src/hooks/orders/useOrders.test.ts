import { backend } from '@test/backend';
import { openHook, signIn } from '@test/mount';
import { act, waitFor } from '@testing-library/react-native';

import { sendWaitingEvents } from '@/analytics/analytics';
import type { Debit } from '@/api/debits/debits';
import type { Order } from '@/api/orders/order';
import { lookAgain, queryClient } from '@/api/queryClient';

import { useDebits } from '../debits/useDebits';
import { notePlacedOrder } from './notePlacedOrder';
import { useOrders } from './useOrders';

it('tells the CRM which other vehicles had an order concluded', async () => {
  const order = (license_plate: string, vehicle_id: number, status: string) =>
    ({ id: vehicle_id, license_plate, vehicle_id, status }) as Order;
  backend.db.orders.ABC1D23 = [
    order('ABC1D23', 101, 'CONCLUIDO'),
    order('LIV1A00', 102, 'CONCLUIDO'),
    order('MUL4T04', 103, 'CANCELADO'),
  ];
  await signIn({ plate: 'ABC1D23' });
  const { result } = await openHook(useOrders);
  await waitFor(() => expect(result.current.data).toHaveLength(3));

  await sendWaitingEvents();
  const userProperties = { 'Placas com Pedidos': ['LIV1A00'] };
  await waitFor(() => expect(backend.events.braze).toContainEqual(expect.objectContaining({ userProperties })));
});

it('knows an order that was just made at once, and what it pays, however late the services tell of it', async () => {
  await signIn({ plate: 'MUL4T04' });
  const { result } = await openHook(() => ({ orders: useOrders().data, debits: useDebits().data.debits }));
  await waitFor(() => expect(result.current.debits).toHaveLength(4));
  const [{ id }] = result.current.debits as [Debit];
  const isInProcess = () => result.current.debits.some((debit) => debit.id === id && debit.inProcess);

  const debits = backend.hold('/v2/car/*');
  const order = { id: 7, status: 'PENDENTE', order_items: [{ id, description: '', price: 1, service_type: 'MULTA' }] };
  await act(() => notePlacedOrder(order as Order));
  expect(result.current.orders).toEqual([expect.objectContaining(order)]);
  expect(isInProcess()).toBe(true);
  debits.release();
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  expect(result.current.orders).toHaveLength(1);
});

it.each([
  ['an older list', {}, 'PAID'],
  ['what the service has changed since', { updated_at: '2026-03-02T12:00:00Z' }, 'PENDING'],
])('asked what became of a payment, answers after %s: %j %s', async (_, changes, expected) => {
  const order = {
    id: 7,
    status: 'EM_ANDAMENTO',
    license_plate: 'ABC1D23',
    updated_at: '2026-03-01T12:00:00Z',
  } as Order;
  backend.db.orders.ABC1D23 = [{ ...order, payment_status: 'PAID' }];
  await signIn({ plate: 'ABC1D23' });
  const { result } = await openHook(useOrders);
  await waitFor(() => expect(result.current.data).toMatchObject([{ payment_status: 'PAID' }]));
  backend.db.orders.ABC1D23 = [{ ...order, payment_status: 'PENDING', ...changes }];
  await act(() => lookAgain(['orders']));
  expect(result.current.data).toMatchObject([{ payment_status: expected }]);
});

it('asks for nothing without a vehicle', async () => {
  await signIn();
  const { result } = await openHook(useOrders);
  expect(result.current).toMatchObject({ data: [], isLoading: false });
  expect(backend.requests.some(({ path }) => path === '/orders')).toBe(false);
});

it('keeps the orders that it knows until the list itself says otherwise', async () => {
  backend.db.orders.ABC1D23 = [{ id: 7, license_plate: 'ABC1D23', status: 'EM_ANDAMENTO' } as Order];
  await signIn({ plate: 'ABC1D23' });
  const { result } = await openHook(useOrders);
  await waitFor(() => expect(result.current.data).toHaveLength(1));
  for (const status of [404, 204]) {
    backend.faults.push({ method: 'GET', path: '/orders', status, times: 1 });
    await act(() => lookAgain(['orders'])); // oxlint-disable-line no-await-in-loop -- one after the other
    expect(result.current).toMatchObject({ isError: true, data: [{ id: 7 }] });
  }
  backend.db.orders.ABC1D23 = [];
  await act(() => lookAgain(['orders']));
  expect(result.current).toMatchObject({ isError: false, data: [] });
});
