import { backend } from '@test/backend';
import { openHook, signIn } from '@test/mount';
import { act, waitFor } from '@testing-library/react-native';

import type { Order } from '@/api/orders/order';
import { lookAgain } from '@/api/queryClient';

import { useUnifiedOrders } from './useUnifiedOrders';

const order = (id: number, created_at?: string): Order => ({
  id,
  status: 'EM_ANDAMENTO',
  main_service: 'IPVA',
  license_plate: 'ABC1D23',
  created_at,
});

const open = async () => {
  const { phone } = await signIn({ plate: 'ABC1D23' });
  const { result } = await openHook(useUnifiedOrders);
  return { phone, result };
};

beforeEach(() => {
  backend.db.orders.ABC1D23 = [order(1, '2026-03-01T12:00:00Z'), order(2), order(3, '2026-03-03T12:00:00Z')];
});

it('brings orders, loans and insurances together, the newest first, whatever their dates look like', async () => {
  const phone = '11987654321';
  backend.db.loans[phone] = {
    partner: 'BV',
    status: 'CREDITO_APROVADO',
    approvedAmount: 15_000,
    createdAt: '2026-03-02T12:00:00Z',
  };
  backend.db.insurances[phone] = [
    { partner: 'SUHAI', status: 'CONCLUIDO', createdAt: '2026-03-03T12:00:00Z', updatedAt: 'ontem' },
    { partner: 'JUSTOS', status: 'CONCLUIDO' },
  ];
  const { result } = await open();

  await waitFor(() => expect(result.current.data).toHaveLength(5));
  expect(result.current.data).toMatchObject([
    { source: 'Order', actualPayload: { id: 3 } },
    { source: 'Insurance', tabOrder: 'Concluídos', updatedAt: undefined },
    { source: 'Refi', maybeDisplayableAmount: 1_500_000 },
    { source: 'Order', actualPayload: { id: 1 } },
    { source: 'Order', actualPayload: { id: 2 } },
  ]);
});

it('shows a loan that ran out only where no other is under way', async () => {
  backend.db.expiredLoans['11987654321'] = { partner: 'CREDITAS', status: 'EXPIRADO' };
  const { result } = await open();
  await waitFor(() => expect(result.current.data).toHaveLength(4));
  expect(result.current.data.at(-1)).toMatchObject({
    tabOrder: 'Cancelados',
    maybeDrawerToShow: 'ExpiredCreditasRefi',
  });
});

it.each([
  [404, 3],
  [500, 4],
  [0, 4],
])('takes a known loan away only where it isn’t found: %i leaves %i entries', async (status, count) => {
  backend.db.loans['11987654321'] = { partner: 'BV', status: 'CREDITO_APROVADO' };
  const { result } = await open();
  await waitFor(() => expect(result.current.data).toHaveLength(4));
  backend.faults.push({ method: 'GET', path: '/refi-service/v1/refi/phone/*', status, times: 1 });
  await act(() => lookAgain(['creditas']));
  expect(result.current.data).toHaveLength(count);
  expect(result.current.isOutdated).toBe(count === 4);
});

it('keeps what it has when a service fails, says so, and asks that one again', async () => {
  backend.faults.push({ method: 'GET', path: '/orders', status: 500, times: 1 });
  const { result } = await open();
  await waitFor(() => expect(result.current).toMatchObject({ isLoading: false, isIncomplete: true, data: [] }));
  await act(() => result.current.refetch());
  await waitFor(() => expect(result.current).toMatchObject({ isIncomplete: false }));
  expect(result.current.data).toHaveLength(3);
  expect(backend.requests.filter(({ path }) => path.startsWith('/vehicle-insurance-service'))).toHaveLength(1);
});
