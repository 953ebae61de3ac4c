import { press } from '@test/actions';
import { backend } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { screen, waitFor } from '@testing-library/react-native';

import type { UnifiedOrder } from '@/api/orders/unifiedOrder';

import { getLastConcludedOrder, getLastInProgressOrderIn30Days, getLastInProgressRefi } from './MaybeOrderCardHome';

const now = new Date(2026, 2, 31, 12).getTime();

const entry = (source: UnifiedOrder['source'], tabOrder: string, month: number, day: number) =>
  ({
    source,
    tabOrder,
    status: tabOrder === 'Concluídos' ? 'CONCLUIDO' : '',
    createdAt: new Date(2026, month - 1, day, 13).toISOString(),
  }) as UnifiedOrder;

it.each<
  [string, (entries: UnifiedOrder[], now: number) => UnifiedOrder | undefined, UnifiedOrder[], number | undefined]
>([
  [
    'an order in progress of the last month',
    getLastInProgressOrderIn30Days,
    [entry('Order', 'Em andamento', 2, 28)],
    0,
  ],
  ['no older one', getLastInProgressOrderIn30Days, [entry('Order', 'Em andamento', 2, 27)], undefined],
  ['a loan under way of any age', getLastInProgressRefi, [entry('Refi', 'Em andamento', 1, 1)], 0],
  [
    'an order concluded in a week, an insurance in a day',
    getLastConcludedOrder,
    [entry('Insurance', 'Concluídos', 3, 29), entry('Order', 'Concluídos', 3, 24)],
    1,
  ],
])('picks %s', (_, pickFrom, entries, place) => {
  expect(pickFrom(entries, now)).toBe(place === undefined ? undefined : entries[place]);
});

it('shows on Home, opens its order, and leads to all of them', async () => {
  await signIn({ plate: 'PED1D21' });
  await mount('TabOutlet');
  await press(/^Multa, Em andamento, Falta pagar\. Vence em/);
  expect(await screen.findByText('Detalhes do pedido')).toBeOnTheScreen();
  await press('Voltar');
  await press('Ver todos', 'link');
  expect(await screen.findByRole('tab', { name: /Pedidos/, selected: true })).toBeOnTheScreen();
});

it('stays while the app looks for a loan that the person may have asked for elsewhere', async () => {
  await signIn({ plate: 'PED1D21' });
  const { orders } = backend.db;
  const done = orders.PED1D21!.find(({ status }) => status === 'CONCLUIDO')!;
  orders.PED1D21 = [{ ...done, created_at: new Date().toISOString() }];
  await mount('TabOutlet');
  await screen.findByText('Meus pedidos');

  const loan = '/refi-service/v1/refi/phone/';
  backend.hold(`${loan}*`);
  await press(/^Veículo/, 'tab');
  await press(/^Início/, 'tab');
  await waitFor(() => expect(backend.requests.some(({ path }) => path.startsWith(loan))).toBe(true));
  expect(screen.getByText('Meus pedidos')).toBeOnTheScreen();
});
