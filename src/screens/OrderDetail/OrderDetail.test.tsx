/*
 * Tests the order screen in the mounted app against a test backend: how it follows the order's
 * status, offers or withdraws the payment, cancels, and lets the person leave. Each test calls
 * open, which signs in, creates an order in the backend and mounts the screen with a copy of it.
 * After that, tests change the order through move or directly in backend.db, and the screen sees
 * the change only when it loads the orders again. Entries in backend.faults replace answers, and
 * backend.hold keeps requests waiting.
 */
import { expectEvent, press } from '@test/actions';
import { backend, createOrder, fetchFromBackend, sendPush } from '@test/backend';
import { expectErrors } from '@test/errors';
import { mount, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { act, screen, waitFor } from '@testing-library/react-native';
import { setStringAsync } from 'expo-clipboard';

import { fromDebitsResponseToDebitsDTO } from '@/api/debits/debits';
import { asMarked } from '@/api/debits/debitsInProcess';
import type { Order } from '@/api/orders/order';
import { queryClient } from '@/api/queryClient';
import { PAUSES_BEFORE_LOOKS } from '@/api/sendOrFind';
import { openRoute } from '@/hooks/navigation/openRoute';

// Some tests below make the request to cancel fail, so this message belongs to a passing run.
expectErrors(/Error canceling order/);

/**
 * The price is in cents, so this is R$ 130,16.
 */
const fine = { id: 4, description: 'Estacionar em local proibido', price: 13_016, service_type: 'MULTA' };

/**
 * Taken from createOrder itself, so the two can't drift apart.
 */
type Purchase = Parameters<typeof createOrder>[2];

/** Buys something, and opens the order like the list or the checkout does: with the data from that time. */
const open = async (purchase: Partial<Purchase> = {}, since: Partial<Order> = {}) => {
  // The backend keeps the orders under this plate, which is why tests reach the new one as
  // backend.db.orders.ABC1D23[0].
  const user = await signIn({ plate: 'ABC1D23' });
  const order = createOrder(
    backend,
    { user, vehicle: backend.db.vehicles[101] },
    { main_service: 'MULTA', payment_method: 'PIX', items: [fine], ...purchase },
  );
  // What since contains goes only into the route's copy, not into the backend. A test can thus
  // open the screen with data that the list will later contradict.
  await mount('OrderDetail', { order: { ...order, ...since } });
  // Once this has resolved, tests can query the page with getBy without waiting again.
  await screen.findByText('Detalhes do pedido');
  return order;
};

/** The services change the order's status and send a message about it. */
const move = (order: Order, name: string) =>
  act(async () => void (await fetchFromBackend(`/_local/orders/${order.id}/${name}`, { method: 'POST' })));

it('follows the order: nobody is asked to pay what is paid', async () => {
  const order = await open();
  expect(screen.getByText(/^Vence em/)).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Cancelar pix' })).toBeOnTheScreen();

  await move(order, 'pay');
  // queryBy returns null for a missing text, where getBy would throw.
  await waitFor(() => expect(screen.queryByText('PIX copia e cola')).toBeNull());
  expect(screen.queryByRole('button', { name: 'Cancelar pix' })).toBeNull();

  await move(order, 'conclude');
  // The status may stand in several places on the page, and findByText would fail on more than one
  // match.
  expect((await screen.findAllByText('Concluído')).length).toBeGreaterThan(0);
  expect(screen.getByRole('button', { name: 'Ver comprovante' })).toBeOnTheScreen();
});

it('keeps nobody from the PIX code while the list of orders hangs', async () => {
  // Held before the screen mounts, so the page has nothing but the order from the route.
  backend.hold('/orders');
  await open();
  const cover = 'Buscando dados do seu veículo';
  expect(screen.getByText(cover)).toBeOnTheScreen();
  // No answer has come by now. The cover leaves because OrderDetail shows it only as long as
  // isPatient is true.
  await waitFor(() => expect(screen.queryByText(cover)).toBeNull());
  expect(screen.queryByText('Tudo certo!')).toBeNull();
  expect(screen.getByText('PIX copia e cola')).toBeOnTheScreen();
});

it('takes back the offer to pay when the time for it is over', async () => {
  await open();
  // Changes only the stored order. The page keeps the earlier date until the message below leads
  // to a new load.
  backend.db.orders.ABC1D23![0]!.payment_expiration_date = new Date(Date.now() - 1000).toISOString();
  await sendPush('order-11987654321-status');
  expect((await screen.findAllByText('Cancelado')).length).toBeGreaterThan(0);
  expect(screen.queryByText('PIX copia e cola')).toBeNull();
});

it('says that a code was copied once it was, on the card and in the drawer alike', async () => {
  const order = await open();
  // Applies to the first copy only, so the press on the card fails and the later one in the drawer
  // succeeds.
  jest.mocked(setStringAsync).mockResolvedValueOnce(false);
  await press('Copiar código PIX', 'link');
  expect(await screen.findByText(/^Não conseguimos copiar/)).toBeOnTheScreen();
  expect(screen.queryByText('Copiado')).toBeNull();
  expect(screen.getByText(order.payment_code!)).toBeOnTheScreen();

  await press('PIX copia e cola');
  await press('Copiar código PIX');
  // One stands on the card and one in the drawer.
  expect(await screen.findAllByText('Copiado')).toHaveLength(2);
  expect(setStringAsync).toHaveBeenLastCalledWith(order.payment_code);
});

it.each([
  ['waits for its payment', 1],
  ['was forgotten', -1],
])('cancels a boleto that %s, and leads to the list', async (_, days) => {
  // Set before the screen mounts. The way from a cancellation to the list of orders has to work
  // with this variant too.
  await setRemoteValues({ test_ab_comprovantes_no_app: 'test' });
  // A day has 86_400_000 ms, so the boleto falls due in a day or fell due a day ago. In the second
  // case OrderDetail puts the cancel button in with the payment information instead of the details
  // card.
  const payment_expiration_date = new Date(Date.now() + days * 86_400_000).toISOString();
  await open({ payment_method: 'BOLETO', payment_expiration_date } as Partial<Purchase>);
  await press('Cancelar boleto');
  // The bank takes the money all the same.
  expect(screen.queryByText(/não irá gerar/)).toBeNull();
  expect(screen.getByText(/cancele também no banco\.$/)).toBeOnTheScreen();
  await press('Confirmar');
  expect(await screen.findByText('Boleto cancelado. Se agendou no banco, cancele lá também.')).toBeOnTheScreen();
  expect(await screen.findByRole('tab', { name: /Pedidos/, selected: true })).toBeOnTheScreen();
  await press('Cancelados', 'tab');
  await press('Multa, Cancelado');
  expect(await screen.findByText('Detalhes do pedido')).toBeOnTheScreen();
  expect(screen.queryByText('Código de barras do boleto')).toBeNull();
  // CANCELLED_BOLETO again. In the drawer it followed another sentence, so only its end could be
  // matched, while the notice on the page begins with it.
  expect(screen.getByText(/^Não pague mais este boleto/)).toBeOnTheScreen();
  await expectEvent('amplitude', { properties: { 'Tipo do pedido': 'BOLETO' } });
});

describe('a cancellation', () => {
  // GET fails the list of orders, and another method fails the requests for a single order. Status
  // 0 is used below for a request that gets no answer.
  const fail = (method: string, status: number, times = 1) =>
    backend.faults.push({ method, path: method === 'GET' ? '/orders' : '/v2/orders/*', status, times });
  // Returns after the presses, not after the cancellation, so each test waits for the result it
  // expects.
  const confirm = async () => {
    await press('Cancelar pix');
    await press('Confirmar');
  };
  // A function, because the order exists only once open has created it.
  const stored = () => backend.db.orders.ABC1D23![0]!;

  // Zeros written into the shared array take away the pauses but keep their number, so the app
  // looks as often as it otherwise would. void keeps the hook from returning the array.
  beforeEach(() => void PAUSES_BEFORE_LOOKS.fill(0));

  it('shows in the list at once, whatever becomes of the list’s next request', async () => {
    await open();
    // As the list can't be loaded any more, the cancelled status seen below can only come from
    // what the app itself noted.
    fail('GET', 500, 9);
    await confirm();
    await press('Cancelados', 'tab');
    expect(await screen.findByRole('button', { name: 'Multa, Cancelado' })).toBeOnTheScreen();
    expect(screen.getByText(/^Não conseguimos atualizar/)).toBeOnTheScreen();
  });

  it('is taken back by no list that is some seconds behind, nor by a phone that is hours behind', async () => {
    // Three hours ahead of the device's clock. If the app compared its own time with this, the
    // cancellation would seem older than the order's last change.
    const updated_at = new Date(Date.now() + 3 * 3_600_000).toISOString();
    await open({ updated_at } as Partial<Purchase>);
    // The clone is made before the cancellation and doesn't change with the stored order, so the
    // list keeps answering that the order is not cancelled.
    backend.faults.push({ method: 'GET', path: '/orders', status: 200, body: structuredClone([stored()]), times: 9 });
    await confirm();
    expect(await screen.findByText('Pix cancelado. Nada será cobrado.')).toBeOnTheScreen();
    await press('Cancelados', 'tab');
    expect(await screen.findByRole('button', { name: 'Multa, Cancelado' })).toBeOnTheScreen();
    // Fewer than nine left means that an outdated list was served, and the next line waits until
    // no request is running. Without both, the last check could pass before the old data arrived.
    await waitFor(() => expect(backend.faults[0]!.times).toBeLessThan(9));
    await waitFor(() => expect(queryClient.isFetching()).toBe(0));
    expect(screen.getByRole('button', { name: 'Multa, Cancelado' })).toBeOnTheScreen();
  });

  it('counts where its answer got lost and the order is cancelled', async () => {
    await open();
    fail('POST', 500);
    // The order is cancelled although the request answers 500, so the app has to find that out by
    // looking at the list.
    stored().status = 'CANCELADO';
    await confirm();
    expect(await screen.findByRole('tab', { name: /Pedidos/, selected: true })).toBeOnTheScreen();
  });

  it.each([
    ['failed', 'Erro ao cancelar pedido', () => fail('POST', 500)],
    [
      'comes after the payment, of which the list tells late',
      'Este pedido já foi pago',
      () => {
        // The copy has to be made before the next line changes the stored order. Two answers of
        // the list then still show it unpaid.
        backend.faults.push({ method: 'GET', path: '/orders', status: 200, body: [{ ...stored() }], times: 2 });
        Object.assign(stored(), PAID);
      },
    ],
    [
      'gets no answer, nor does the list',
      'Ainda não sabemos se o pedido foi cancelado',
      () => {
        fail('POST', 0);
        fail('GET', 500, 9);
      },
    ],
  ])('that %s is told as such, and offers no debit again', async (_, title, prepare) => {
    await open();
    // Has to follow open: the cases read the stored order, and their faults must not hit the first
    // load.
    prepare();
    await confirm();
    expect(await screen.findByRole('heading', { name: title })).toBeOnTheScreen();
    expect(stored().status).not.toBe('CANCELADO');
    const { debits } = asMarked(fromDebitsResponseToDebitsDTO(backend.db.debits.ABC1D23!));
    // The fine has to stay marked as in process, as it could otherwise be bought a second time
    // while its first order may still stand.
    expect(debits.find(({ id }) => id === fine.id)).toMatchObject({ inProcess: true });
  });

  it('takes nobody away from where they have gone meanwhile', async () => {
    await open();
    // Held before the confirmation, so the cancellation is still under way when the person opens
    // another screen.
    const answer = backend.hold('/v2/orders/*');
    await confirm();
    await act(async () => openRoute('NotificationsOptions'));
    // The new screen may count as hidden while the loader is up, hence includeHiddenElements.
    await screen.findByText('Monitore o seu veículo', { includeHiddenElements: true });
    answer.release();
    await waitFor(() => expect(screen.queryByText('Carregando...')).toBeNull());
    expect(stored().status).toBe('CANCELADO');
    expect(screen.getByText('Monitore o seu veículo')).toBeOnTheScreen();
  });
});

/**
 * May stand below the tests that use it, since they read it only when they run.
 */
const PAID = { status: 'EM_ANDAMENTO', payment_status: 'PAID', isCancelable: false };

it.each([
  ['PIX', 'Copiar código PIX', 'O prazo para pagar acabou. Venceu em 05/03 às 9h'],
  ['BOLETO_PARCELADO', 'Continuar para boleto flex', 'O prazo para pagar acabou. Venceu em 05/03 às 9h'],
  // Whoever paid it in time may read this for some days.
  [
    'BOLETO',
    'Copiar código',
    /^Aguardando pagamento\. Venceu em 05\/03 às 9h\. Se você já pagou, basta esperar.* Se não pagou, cancele o boleto e faça um novo pedido\.$/,
  ],
] as const)('once the time to pay by %s is over, offers "%s" no more', async (payment_method, way, words) => {
  // The first load fails, so the page keeps the expired date from the route. The stored order has
  // a date of its own, which is why the way to pay returns after 'Tentar de novo'.
  backend.faults.push({ method: 'GET', path: '/orders', status: 500, times: 1 });
  // 12:00 UTC is 9:00 in Brasília, three hours behind, hence 'às 9h' in the texts above.
  await open({ payment_method }, { payment_expiration_date: '2026-03-05T12:00:00Z' });
  expect(screen.queryByText(way)).toBeNull();
  expect(screen.getByText(words)).toBeOnTheScreen();
  expect(screen.queryByText(/^Se você não pagar/)).toBeNull();

  // The order may be out of date, so the person can load it again.
  expect(await screen.findByText(/^Não conseguimos atualizar/)).toBeOnTheScreen();
  await press('Tentar de novo');
  expect(await screen.findByText(way)).toBeOnTheScreen();
  expect(screen.queryByText(/^Não conseguimos atualizar/)).toBeNull();
});

it('tells an instalment boleto’s total when the partner has named it', async () => {
  const order = await open({ payment_method: 'BOLETO_PARCELADO', payment_installments: 4 });
  expect(screen.getByText('aguardando')).toBeOnTheScreen();
  expect(screen.queryByText(/^4x de/)).toBeNull();
  await move(order, 'pay');
  expect(await screen.findByText('R$ 143,18')).toBeOnTheScreen();
  // 14318 cents in 4 parts are 3579.5 each, shown rounded up as R$ 35,80.
  expect(screen.getByText('4x de R$ 35,80')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Falar com a Boleto Flex' })).toBeOnTheScreen();
});

it('names what a card adds to the sum', async () => {
  await open({ payment_method: 'CARTAO', service_fee: 990, service_fee_label: 'Tarifa', total_price: 14_846 });
  expect(screen.getByText('Acréscimo do cartão')).toBeOnTheScreen();
  // What remains of the total after the fine and the fee: 14846 - 13016 - 990 = 840 cents.
  expect(screen.getByText('R$ 8,40')).toBeOnTheScreen();
});

it('speaks of a state only where that is the order’s vehicle’s', async () => {
  const vehicle = backend.db.vehicles[101]!;
  // SC is one of the states with a text in NOTICES.
  vehicle.uf = 'SC';
  const order = await open({ main_service: 'LICENCIAMENTO_SEM_ECRLV' });
  expect(await screen.findByText(/não realizaremos a emissão do CRLV\.$/)).toBeOnTheScreen();

  // With another plate, the order no longer belongs to the current vehicle. The payment that
  // follows makes the screen load this change.
  backend.db.orders.ABC1D23![0]!.license_plate = 'LIV1A00';
  await move(order, 'pay');
  await waitFor(() => expect(screen.queryByText(/não realizaremos a emissão/)).toBeNull());
});

it('invites to recommend the app once, however its note fares, and then lets go', async () => {
  await setRemoteValues({ feature_flag_drawers_referral: { drawerOrders: true } });
  const order = await open();
  await move(order, 'conclude');
  // The invitation depends on the finished status, so the page must show it before the person
  // presses 'Voltar'.
  await screen.findByRole('button', { name: 'Ver comprovante' });
  // Even if this request fails, the second 'Voltar' must not bring the invitation back.
  backend.faults.push({ method: 'POST', path: '/v2/user', status: 500, times: 1 });
  await press('Voltar');
  expect(await screen.findByText('Compartilhe com amigos')).toBeOnTheScreen();
  await press('Agora não');
  await press('Voltar');
  expect(screen.queryByText('Compartilhe com amigos')).toBeNull();
});
