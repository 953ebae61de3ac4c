/*
 * Tests the order list through the mounted app against a fake backend. The open helper stores the
 * orders of one plate, signs in, mounts the page and waits for its tabs. Faults and holds have to
 * be set before the request that should meet them. The tests cover grouping by day, failed and
 * hanging reads, payments that have no order yet, and the ways out of the page.
 */
import { expectEvent, press } from '@test/actions';
import { backend, sendPush } from '@test/backend';
import { mount, mountOverTabs, signIn } from '@test/mount';
import { act, screen, waitFor } from '@testing-library/react-native';

import { type Attempt, sentAttempts } from '@/api/checkout/sentPayments';
import type { Order } from '@/api/orders/order';
import { lookAgain, queryClient } from '@/api/queryClient';
import { WAITS } from '@/api/waits';
import { person } from '@/platform/kept';

/**
 * 41_237 centavos is the R$ 412,37 that the tests look for. The created and updated days differ,
 * so a test can tell which one a tab groups by.
 */
const order = (fields: Partial<Order>): Order => ({
  id: 1,
  status: 'EM_ANDAMENTO',
  main_service: 'IPVA',
  license_plate: 'ABC1D23',
  total_price: 41_237,
  created_at: '2026-03-01T12:00:00Z',
  updated_at: '2026-03-10T12:00:00Z',
  ...fields,
});

const open = async (...orders: Order[]) => {
  // The orders must be stored before the mount, or the first read could miss them.
  backend.db.orders.ABC1D23 = orders;
  await signIn({ plate: 'ABC1D23' });
  await mount('OrdersList');
  await screen.findByRole('tab', { name: 'Em andamento' });
};

it('groups each tab by its own day, and follows an order from one to the next', async () => {
  // 'ontem' can't be read as a date, so order 2 lands under "Sem data".
  await open(order({}), order({ id: 2, created_at: 'ontem' }));
  expect(await screen.findByText('01 de março de 2026')).toBeOnTheScreen();
  expect(screen.getByText('Sem data')).toBeOnTheScreen();
  expect(screen.getAllByText('R$ 412,37')).toHaveLength(2);

  // Order 1 is now finished and order 2 is gone, which empties the first tab. The finished tab
  // then shows 10 March, the day of updated_at, and not 1 March.
  backend.db.orders.ABC1D23 = [order({ status: 'CONCLUIDO' })];
  await sendPush('order-11987654321-status');
  expect(await screen.findByText('Nenhum pedido em andamento')).toBeOnTheScreen();
  await press('Concluídos', 'tab');
  expect(await screen.findByText('10 de março de 2026')).toBeOnTheScreen();
  await expectEvent('amplitude', { properties: { 'Aba de Pedido': 'Concluídos' } });
});

it('never takes a failure for an empty list', async () => {
  // The fault hits one request only, so the retry by hand finds the order.
  backend.faults.push({ method: 'GET', path: '/orders', status: 500, times: 1 });
  await open(order({}));
  expect(await screen.findByText(/^Não conseguimos carregar os seus pedidos/)).toBeOnTheScreen();
  expect(screen.queryByText(/^Nenhum pedido/)).toBeNull();
  await press('Tentar de novo');
  expect(await screen.findByText('R$ 412,37')).toBeOnTheScreen();
  expect(screen.queryByText(/^Não conseguimos/)).toBeNull();
});

it('says that orders may have changed where they can’t be looked at again', async () => {
  await open(order({}));
  await screen.findByText('R$ 412,37');
  // The fault comes after the first good read, so the old list must stay on screen beside the
  // warning.
  backend.faults.push({ method: 'GET', path: '/orders', status: 500, times: 1 });
  await act(() => lookAgain(['orders']));
  expect(await screen.findByText(/^Não conseguimos atualizar/)).toBeOnTheScreen();
  expect(screen.getByText('R$ 412,37')).toBeOnTheScreen();
  await press('Tentar de novo');
  await waitFor(() => expect(screen.queryByText(/^Não conseguimos/)).toBeNull());
});

it('asks again for what had failed before it was opened', async () => {
  backend.faults.push({ method: 'GET', path: '/orders', status: 500, times: 1 });
  backend.db.orders.ABC1D23 = [order({})];
  await signIn({ plate: 'ABC1D23' });
  await mount('TabOutlet');
  // Waits until the read made outside the page has failed, or opening the tab would prove nothing.
  await waitFor(() => expect(queryClient.getQueryState(['orders'])).toMatchObject({ status: 'error' }));
  await press(/^Pedidos/, 'tab');
  expect(await screen.findByText('R$ 412,37')).toBeOnTheScreen();
});

it('waits for a partner that hangs only to say that there is nothing', async () => {
  backend.hold('/vehicle-insurance-service/*');
  await open(order({}));
  expect(await screen.findByText('R$ 412,37')).toBeOnTheScreen();
  // This tab has no order, but the held partner might still send something, so the page has to
  // show loading and not the empty text.
  await press('Cancelados', 'tab');
  expect(screen.getByLabelText('Carregando os pedidos')).toBeOnTheScreen();
  expect(screen.queryByText(/^Nenhum pedido/)).toBeNull();
});

/** Notes a card payment of a fine as sent this long ago. */
const noteSent = (time = 0) => {
  const startedAt = Date.now();
  const sent: Attempt = {
    userId: person.id,
    plate: 'ABC1D23',
    items: [{ id: 11, description: 'Estacionar em local proibido', price: 13_016 }],
    method: 'CREDIT_CARD',
    total: 13_797,
    openedAt: startedAt,
    startedAt,
    sentAt: startedAt - time,
    knownIds: ['1'],
    hasReadList: true,
  };
  // Replaces the whole list, so a second call makes the same payment older instead of adding one.
  sentAttempts.set([sent]);
};

it('says that a payment is being confirmed, and in the end that there is no order of it', async () => {
  await signIn();
  noteSent();
  await open(order({}));
  expect(await screen.findByText(/^Estamos confirmando seu pagamento de R\$\s137,97/)).toBeOnTheScreen();
  // The page may open with this tab.
  await press('Concluídos', 'tab');
  expect(await screen.findByText(/137,97/)).toBeOnTheScreen();
  noteSent(WAITS.underWay);
  // The order list can't be read this time. That proves nothing about the order, so the payment
  // must still count as being confirmed. Only the next read, which works, may call it lost.
  backend.faults.push({ method: 'GET', path: '/orders', status: 500, times: 1 });
  await act(() => lookAgain(['openPayments']));
  expect(screen.getByText(/^Estamos confirmando/)).toBeOnTheScreen();
  await act(() => lookAgain(['openPayments']));
  expect(await screen.findByText(/137,97 não foi confirmado/)).toBeOnTheScreen();
  await press('Entendi', 'link');
  await waitFor(() => expect(screen.queryByText(/137,97/)).toBeNull());
});

it('says no longer that a payment isn’t confirmed once its order turns up after all', async () => {
  jest.useFakeTimers();
  await signIn();
  noteSent(WAITS.underWay);
  await open(order({}));
  expect(await screen.findByText(/137,97 não foi confirmado/)).toBeOnTheScreen();
  // This order has the attempt's total of 13_797 and an id that isn't among knownIds, so it can be
  // that payment's order.
  backend.db.orders.ABC1D23!.push(order({ id: 2, total_price: 13_797 }));
  // There is no lookAgain here: the page has to find the order by itself within 30 seconds of fake
  // time.
  await act(() => jest.advanceTimersByTimeAsync(30_000));
  expect(await screen.findByText('R$ 137,97')).toBeOnTheScreen();
  expect(screen.queryByText(/não foi confirmado/)).toBeNull();
  expect(sentAttempts.get()).toMatchObject([{ orderId: '2' }]);
  jest.useRealTimers();
});

it('can be left where a link opened it over the tabs', async () => {
  await signIn({ plate: 'ABC1D23' });
  await mountOverTabs('OrdersList');
  await press('Voltar');
  await waitFor(() => expect(screen.queryByRole('heading', { name: 'Meus Pedidos' })).toBeNull());
  expect(await screen.findByRole('tab', { name: 'Início', selected: true })).toBeOnTheScreen();
});

it('leads from a blocked order to the way out, past the order itself', async () => {
  backend.db.debits.ABC1D23 = backend.db.debits.RNF3F13!;
  await open(order({ status: 'BLOQUEADO', pipedrive_status: 'AGUARDANDO_PAGAMENTO_DO_CLIENTE' }));
  expect(await screen.findByRole('button', { name: /Veículo com bloqueio$/ })).toBeOnTheScreen();
  await press('Como resolver', 'link');
  expect(await screen.findByText(/^Você precisa desbloquear/)).toBeOnTheScreen();
});

it('says of a loan proposal that ran out what there is to say', async () => {
  backend.db.expiredLoans['11987654321'] = { partner: 'CREDITAS', status: 'EXPIRADO' };
  // Opened without orders, so the card in the cancelled tab has to come from the expired proposal.
  await open();
  await press('Cancelados', 'tab');
  await press('Empréstimo com garantia, Proposta expirada');
  expect(await screen.findByText(/^O prazo desta proposta/)).toBeOnTheScreen();
  await expectEvent('amplitude', { event: 'Clicou no card do pedido' });
});
