import { backend } from '@test/backend';
import { openHook, signIn } from '@test/mount';
import { waitFor } from '@testing-library/react-native';

import { sendWaitingEvents } from '@/analytics/analytics';
import type { Order } from '@/api/orders/order';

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

it('asks for nothing without a vehicle', async () => {
  await signIn();
  const { result } = await openHook(useOrders);
  expect(result.current).toMatchObject({ data: [], isLoading: false });
  expect(backend.requests.some(({ path }) => path === '/orders')).toBe(false);
});
