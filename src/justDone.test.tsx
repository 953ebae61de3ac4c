import { press } from '@test/actions';
import { backend, fetchFromBackend, sendPush } from '@test/backend';
import { card, type Choice, hurryPayments, openCheckout, orders, plan, posts } from '@test/checkout';
import { mount, mountOverTabs, reload, signIn } from '@test/mount';
import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { queryClient } from '@/api/queryClient';
import { WAITS } from '@/api/waits';
import { openRoute } from '@/hooks/navigation/openRoute';
import type { MainRoute } from '@/navigation/routes';

beforeEach(() => {
  hurryPayments();
  WAITS.underWay = 90_000;
});

/** From now on, the services list nothing new. They catch up when `lag` is 0 again. */
const fallBehind = () => {
  backend.db.lag = 600_000;
};

const settled = () => waitFor(() => expect(queryClient.isFetching()).toBe(0));

const pay = async (choice?: Choice) => {
  await openCheckout(choice);
  await press('Pagar');
  await screen.findByText('FinishPendingOrder');
};

it.each<[string, Choice, string, string, RegExp]>([
  ['fines', {}, 'Início', 'R$ 912,33', /^Escolher débitos/],
  [
    'a document',
    { ...card, plate: 'LIV1A00', sale: { digitalDocument: true } },
    'Início',
    'R$ 11,03',
    /quero meu CRLV/,
  ],
  [
    'an assistance plan',
    { plate: 'LIV1A00', sale: { servicesPayload: plan, assistPlans: [{}] } },
    'Serviços',
    'Seu plano de assistência aparece aqui assim que estiver ativo. Acompanhe em Pedidos.',
    /^Guincho e Assistência/,
  ],
])('never offers %s again that the person has just bought', async (_, choice, tab, shown, offer) => {
  fallBehind();
  backend.db.none = '204';
  await pay(choice);
  await reload();
  await press(tab, 'tab');
  expect(await screen.findByText(shown)).toBeOnTheScreen();
  await settled();
  expect(screen.queryByText(offer)).toBeNull();
});

it('tells whoever paid in the bank’s app, while the phone dropped the page, as soon as the services do', async () => {
  await pay();
  fallBehind();
  await fetchFromBackend(`/_local/orders/${orders()[0]!.id}/pay`, { method: 'POST' });
  // No message waits for a page that is gone.
  backend.messages = [];
  await reload();
  expect(await screen.findByRole('button', { name: /Falta pagar/ })).toBeOnTheScreen();
  await settled();
  backend.db.lag = 0;
  await waitFor(() => expect(screen.queryByRole('button', { name: /Falta pagar/ })).toBeNull());
});

it('makes a new order for whoever has just cancelled the former one', async () => {
  fallBehind();
  await pay();
  await mount('OrderDetail', { order: orders()[0]! });
  await press('Cancelar pix');
  await press('Confirmar');
  await screen.findByText('Pix cancelado. Nada será cobrado.');
  await reload();
  await screen.findByText('Oi Maria, tudo certo?');
  await pay();
  expect(posts()).toHaveLength(2);
  expect(orders().map(({ status }) => status)).toEqual(['PENDENTE', 'CANCELADO']);
});

const savedCard = (cardLastDigits: string) => ({ cardLastDigits, userPhone: '11987654321', mainCard: false });
const notice = (id: string) => ({ id, status: 'NEW', title: `Aviso ${id}`, subtitle: 'Pedido nº 1' });

it.each<[string, MainRoute, () => Promise<unknown>, string | RegExp, string | RegExp]>([
  [
    'card',
    'PaymentMethodsScreen',
    async () => {
      await press(/final 4242$/);
      await press('Excluir');
    },
    /final 1111$/,
    /final 4242$/,
  ],
  [
    'notice',
    'Notifications',
    async () => {
      await press('Excluir Aviso 1');
      await press('Confirmar a exclusão de Aviso 1');
    },
    /Aviso 2, Pedido nº 1$/,
    /Aviso 1, Pedido nº 1$/,
  ],
  [
    'name',
    'Profile',
    async () => {
      await press(/^Nome/);
      await fireEvent.changeText(await screen.findByLabelText('Nome'), 'Ana Lima');
      await press('Salvar');
    },
    /^Nome.*Ana/,
    /^Nome.*Maria/,
  ],
])('brings no former %s back', async (_, route, change, left, gone) => {
  const { id } = await signIn({ plate: 'ABC1D23', completedNotificationsTour: true });
  backend.db.savedCards[id] = [savedCard('4242'), savedCard('1111')];
  backend.db.notices[id] = [notice('1'), notice('2')];
  fallBehind();
  await mount(route);
  expect(await screen.findByRole('button', { name: gone })).toBeOnTheScreen();
  await change();
  await waitFor(() => expect(screen.queryByRole('button', { name: gone })).toBeNull());

  await reload();
  await screen.findByText(/^Oi /);
  await act(async () => openRoute(route));
  expect(await screen.findByRole('button', { name: left })).toBeOnTheScreen();
  await settled();
  expect(screen.queryByRole('button', { name: gone })).toBeNull();
});

it.each([undefined, 'LIV1A00'])('shows the vehicle that was saved, not the former one: %s', async (plate) => {
  await signIn({ plate, lastPlate: plate });
  fallBehind();
  await mountOverTabs('VehicleEdit');
  await fireEvent.changeText(await screen.findByLabelText('Placa do veículo'), 'MUL4T04');
  await press('Salvar');
  await press('Confirmar');
  const looks = () => backend.requests.filter(({ path }) => path === '/user-with-car').length;
  await waitFor(() => expect(looks()).toBeGreaterThan(2));
  expect(screen.queryByText(/LIV 1A00|Cadastre seu veículo/)).toBeNull();
  backend.db.lag = 0;
  expect(await screen.findByText('HONDA - CG 160 TITAN')).toBeOnTheScreen();
});

it('shows what a message announces, however late the services list it', async () => {
  await pay();
  await cleanup();
  fallBehind();
  await mount('TabOutlet');
  await screen.findByRole('button', { name: 'Avisos' });
  await waitFor(() => expect(backend.listeners.size).toBeGreaterThan(0));
  const looks = () => backend.requests.filter(({ path }) => path.endsWith('/user/count')).length;
  const before = looks();
  await fetchFromBackend(`/_local/orders/${orders()[0]!.id}/pay`, { method: 'POST' });
  await waitFor(() => expect(looks()).toBeGreaterThan(before));
  await settled();
  expect(screen.getByRole('button', { name: 'Avisos' })).toBeOnTheScreen();
  backend.db.lag = 0;
  expect(await screen.findByRole('button', { name: 'Avisos, 1 novo' })).toBeOnTheScreen();
});

it('tells at once of two new notices after the person has looked at two others', async () => {
  const user = await signIn({ plate: 'ABC1D23', completedNotificationsTour: true });
  backend.db.notices[user.id] = [notice('1'), notice('2')];
  await mount('TabOutlet');
  await press('Avisos, 2 novos');
  await waitFor(() => expect(backend.db.notices[user.id]![0]!.status).toBe('SEEN'));
  await press('Fechar');
  await screen.findByRole('button', { name: 'Avisos' });
  backend.db.notices[user.id]!.unshift(notice('3'), notice('4'));
  const topic = `notification-${user.phone}-user`;
  await Promise.all([sendPush(topic), sendPush(topic)]);
  expect(await screen.findByRole('button', { name: 'Avisos, 2 novos' })).toBeOnTheScreen();
});
