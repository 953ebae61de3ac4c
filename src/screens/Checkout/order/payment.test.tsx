/*
 * Plays whole checkouts against a fake back end and compares three things: what the person saw,
 * what was posted and which order came out. `expectOrder` is the common path for payments that
 * succeed, and the `sales` table runs through it once for each flow. The other tests go by hand
 * through refusals, unclear answers, changed prices, double presses, saved cards and incomplete
 * forms. Remote values are set before the checkout opens, and faults and held answers before
 * 'Pagar' is pressed, so that the payment meets them.
 */
import { press } from '@test/actions';
import { backend } from '@test/backend';
import {
  APPROVED,
  card,
  type Choice,
  hurryPayments,
  openCheckout,
  orders,
  plan,
  posts,
  typedForm,
} from '@test/checkout';
import { setRemoteValues } from '@test/remoteValues';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { savePlateApi } from '@/api/plate/savePlateApi';
import { WAITS } from '@/api/waits';
import { MMKVAccessInterface } from '@/platform/autofill/autofill';
import { requestRestrictionsSuccess } from '@/store/blocks/blocks';
import { store } from '@/store/store';
import { fetchUser } from '@/store/user/actions';
import { formatAmount } from '@/utils/money';

import { chooseSavedCard, chooseTypedCard } from '../state/choices';
import { ONE_PAGE, STACK } from './flows';

beforeEach(hurryPayments);

/**
 * Each row has a name, the person's choices and the part of the order that must come out, with
 * amounts in centavos. The boleto's 91_582, for example, is the Pix total of 91_233 plus its fee
 * of 349.
 */
const sales: [string, Choice, object][] = [
  ['Pix', {}, { total_price: 91_233, payment_method: 'PIX', service_fee: 0, user_email: 'maria@exemplo.com.br' }],
  ['boleto, with its own fee', { methods: ['BOLETO'] }, { total_price: 91_582, service_fee: 349 }],
  ['instalment boleto', { methods: ['INSTALLMENT_BILLET'] }, { payment_method: 'BOLETO_PARCELADO' }],
  ['a card at once', { ...card, installments: [1] }, { total_price: 96_706 }],
  ['a card in twelve', { ...card, installments: [12] }, { total_price: 119_396, payment_installments: 12 }],
  [
    'a card, with the licensing',
    { ...card, plate: 'ABC1D23' },
    { main_service: 'LICENCIAMENTO', total_price: 128_784, service_fee: 3990 },
  ],
  ['a card, of one IPVA instalment', { ...card, plate: 'ABC1D23', selected: [2] }, { main_service: 'IPVA' }],
  ['Pix, of fines of another state', { plate: 'RNF3F13' }, { main_service: 'MULTA_RENAINF', service_fee: 2990 }],
  [
    'a card, of the document',
    { ...card, plate: 'LIV1A00', sale: { digitalDocument: true } },
    { main_service: 'ECRLV' },
  ],
  ['a card, of a service', { ...card, installments: [1], sale: { servicesPayload: plan } }, { total_price: 1690 }],
  [
    'a card, of an assistance plan',
    { ...card, installments: [1], sale: { servicesPayload: plan, assistPlans: [{}] } },
    { total_price: 1690 },
  ],
];

// The flow and the remote value change together, so each address is tested with one of the two
// flows and not with the other.
describe.each([
  ['in steps, to the older address', STACK, false, '/checkout/payment'],
  ['on one page, to the newer address', ONE_PAGE, true, '/v3/checkout/payment'],
])('%s', (_, flow, test_ab_new_checkout_payload_v2, path) => {
  it.each(sales)('makes one order, to the centavo, by %s', async (__, choice, expected) => {
    await setRemoteValues({ test_ab_new_checkout_payload_v2 });
    await expectOrder({ ...choice, flow }, path, expected);
  });
});

// The total adds up what both cards pay with interest, which makes 106_409 centavos. Three and ten
// instalments don't fit into one number, so the order has no common count.
it('makes one order of two cards, each with its own instalments', () =>
  expectOrder(
    { methods: ['CREDIT_CARD', 'CREDIT_CARD'], installments: [3, 10], firstShare: 60_000 },
    '/v4/checkout/payment',
    { total_price: 66_900 + 39_509, payment_installments: undefined },
  ));

it.each([
  ['PIX', 'pix'],
  ['BOLETO', 'billet'],
] as const)('names who pays by %s, and leaves the account its own name', async (method, path) => {
  await openCheckout({ methods: [method], who: { email: undefined } });
  await press('Pagar');
  await screen.findByText('FinishPendingOrder');
  // Reads the CPF back from the part of the form that belongs to the method, so the request is
  // compared with what was really typed.
  const { cpf } = typedForm().getValues(path);
  const email = 'antes@exemplo.com.br';
  expect(posts()).toMatchObject([{ body: { payer: { email, identification: { number: cpf } } } }]);
  // The account's record may be updated after the screen has changed, so the test waits for it.
  // The name must still be the account's own.
  await waitFor(() => expect(backend.db.users['11987654321']).toMatchObject({ name: 'Maria Souza', email }));
});

it('forgets who pays, and the holder of a card, as soon as the order is on its way', async () => {
  await openCheckout({ ...card, installments: [1] });
  // Holding the answer back keeps the payment between sent and answered, which is the moment to
  // look into the storage.
  const answer = backend.hold('/checkout/payment');
  await press('Pagar');
  await waitFor(() => expect(posts()).toHaveLength(1));
  // The holders' names must be gone while the order is still on its way, not just after it
  // succeeds. There are two, because an order can be split between two cards.
  expect(MMKVAccessInterface.get('checkout.payer')).toMatchObject({ holders: ['', ''] });
  answer.release();
  await screen.findByText('FinishPendingOrder');
});

it('sells an assistance plan while nobody tells what else the vehicle can get', () => {
  // Both versions of the address fail without end, so repeated requests don't bring the list of
  // services after all.
  for (const path of ['/v2/services/*', '/v3/services/*'])
    backend.faults.push({ method: 'GET', path, status: 500, times: Infinity });
  // Jest waits for the test just because the promise is returned. Without that, the test would end
  // before its checks.
  return expectOrder({ sale: { servicesPayload: plan } }, '/checkout/payment', { total_price: 1690 });
});

/** The back end calculates its own prices. The amount in its order must be the one that the person saw. */
const expectOrder = async (choice: Choice, path: string, expected: object) => {
  await openCheckout(choice);
  // Read before the press, because the next screen replaces this one. It needs the total to be a
  // single piece of text.
  const shown = screen.getByText(/^Total R\$/).props.children as string;
  await press('Pagar');
  await screen.findByText('FinishPendingOrder');

  // Comparing the whole list checks two things at once: the right address, and that just one
  // payment was sent.
  expect(posts().map((request) => request.path)).toEqual([path]);
  expect(orders()).toEqual([expect.objectContaining(expected)]);
  // The shown amount has a no-break space after 'R$', which has to be replaced before the two
  // texts can be equal.
  expect(shown.replace('\u00A0', ' ')).toBe(`Total ${formatAmount(orders()[0]!.total_price!)}`);
  // Searches every recorded request, not just the payment, for the card's number in clear, with or
  // without spaces.
  expect(JSON.stringify(backend.requests)).not.toMatch(/4556 ?3600 ?0000 ?0115/);
};

it.each<[string, string, RegExp]>([
  ['the bank’s own words', '4556 3600 0000 0222', /^Seu banco recusou este pagamento/],
  [
    'advice where the bank says nothing',
    '4556 3600 0000 0339',
    /^Não conseguimos confirmar seu pagamento com este Cartão/,
  ],
  ['advice where the gateway fails', '4556 3600 0000 0446', /^Verifique as informações do cartão/],
])('says why a card was refused, in %s, and lets another one pay', async (_, number, text) => {
  await openCheckout({ ...card, number });
  await press('Pagar');
  expect(await screen.findByRole('alert')).toHaveTextContent(text);
  expect(screen.getByRole('heading', { name: /^Ops!/ })).toBeOnTheScreen();
  expect(orders()).toEqual([]);

  await press('Valeu, Tarvio!');
  // A refusal must leave the form filled in. That is why the next step changes just the number and
  // can still pay with the code typed before.
  expect(typedForm().getValues('card.0')).toMatchObject({ creditCardNumber: number, cvv: '123' });
  await act(() => typedForm().setValue('card.0.creditCardNumber', APPROVED));
  await press('Pagar');
  await screen.findByText('FinishPendingOrder');
  expect(orders()).toHaveLength(1);
});

/** The order may only be late, so nobody is invited to pay two. */
const NOT_CONFIRMED = /^Não recebemos a confirmação .* ainda não aparece em Pedidos\.\s+Se .* pague só um\.$/;

/** Answers of the service without an order, and the text that the person reads for each. */
it.each<[string, number, unknown, RegExp]>([
  [
    'its own words',
    200,
    { error: { name: 'X', code: 'X', suggestedMessage: 'Escolha outro dia.' } },
    /^Escolha outro dia/,
  ],
  ['a refusal without words', 200, { error: { name: 'X', suggestedMessage: '' } }, /^Não foi possível processar/],
  ['words for the person', 422, { user_error_msg: 'Falta o CPF.' }, /^Falta o CPF/],
  ['a bare refusal', 400, {}, /^Não foi possível processar/],
  [
    'a failure that it knows of',
    500,
    { error: { suggested_message: 'Estamos em manutenção.' } },
    /^Estamos em manutenção/,
  ],
  [
    'an owner who isn’t the vehicle’s',
    500,
    { code: 'WRONG_OWNER_CPF', user_error_msg: 'Este CPF não é o do proprietário.' },
    /^Este CPF/,
  ],
  ['a failure with words, once no order was found', 503, { user_error_msg: 'Volte mais tarde.' }, /^Volte mais tarde/],
  ['nothing that can be understood', 200, {}, NOT_CONFIRMED],
  ['an order without its number', 200, { response: { order: {} } }, NOT_CONFIRMED],
  ['a failure of something before it', 502, '<html>', NOT_CONFIRMED],
  ['a failure that isn’t the service’s own', 503, { error: { code: 503, message: 'upstream' } }, NOT_CONFIRMED],
  ['a lost connection', 0, undefined, NOT_CONFIRMED],
])('makes no order of %s, and says so', async (_, status, body, text) => {
  await openCheckout();
  // Answers in place of the service, so no order is made. The order list itself works, and an
  // unclear answer is called unconfirmed just after the search in it has found nothing.
  backend.faults.push({ method: 'POST', path: '/checkout/payment', status, body, times: 1 });
  await press('Pagar');
  expect(await screen.findByText(text)).toBeOnTheScreen();
  expect(screen.queryByText('Pagando')).toBeNull();
  expect(orders()).toEqual([]);
});

it('calls nothing failed that nobody has confirmed', async () => {
  await openCheckout(card);
  backend.faults.push({ method: 'POST', path: '/checkout/payment', status: 0, times: 1 });
  await press('Pagar');
  expect(await screen.findByRole('alert')).toHaveTextContent(/^Não recebemos a confirmação/);
  // A refused card gets a heading with 'Ops!'. An order of unknown fate needs this other one,
  // because the card may have been charged.
  expect(screen.getByRole('heading', { name: 'Seu pedido ainda não foi confirmado' })).toBeOnTheScreen();
});

it('asks for the fee again where the service has another by now', async () => {
  // The service tells a Pix fee of 100 centavos once, while it goes on calculating with its own
  // fee of 0. So the amount on the screen no longer fits when the order arrives.
  const fees = { pix: { label: 'Tarifa', value: 100 } };
  backend.faults.push({ method: 'POST', path: '/v2/checkout/fee', status: 200, body: { fees }, times: 1 });
  await openCheckout();
  await press('Pagar');
  expect(await screen.findByText(/^O valor do seu pedido mudou/)).toBeOnTheScreen();
  await press('Valeu, Tarvio!');
  await screen.findByText('TabOutlet');

  // The fault is used up, so this checkout has to ask for the fee again and gets the current one.
  // An old fee from a cache would fail here a second time.
  await openCheckout();
  await press('Pagar');
  await screen.findByText('FinishPendingOrder');
  // A single order also shows that the first try, with the outdated fee, made none.
  expect(orders()).toEqual([expect.objectContaining({ total_price: 91_233 })]);
});

it('takes no second press for a second payment, and lets no news change the first', async () => {
  await openCheckout({ plate: 'ABC1D23' });
  const answer = backend.hold('/checkout/payment');
  // The button is looked up once and pressed twice, because the first press may take it off the
  // screen before a second search.
  const pay = screen.getByText('Pagar');
  await fireEvent.press(pay);
  await fireEvent.press(pay);
  await waitFor(() => expect(posts()).toHaveLength(1));

  const { checkout } = store.getState();
  const blocks = [{ type: 'JUDICIAL', title: 'Restrição', description: '' }];
  // News about the vehicle arrives while the payment is still held back, at a time when it could
  // change what is being paid.
  await act(async () => store.dispatch(requestRestrictionsSuccess(blocks)));
  // Compares identity, not content. The checkout's state must not even be rebuilt while its order
  // is on the way.
  expect(store.getState().checkout).toBe(checkout);
  answer.release();
  await screen.findByText('FinishPendingOrder');
  expect(posts()).toHaveLength(1);
  expect(orders()).toEqual([expect.objectContaining({ total_price: 115_502 })]);
});

it('goes on without the document where blocks keep it back', async () => {
  await openCheckout({ ...card, number: '4556 3600 0000 0552' });
  await press('Pagar');
  await screen.findByText('CheckoutStack');
  expect(orders()).toEqual([]);
});

it('pays with a saved card, which only the newer address takes', async () => {
  await openCheckout(card);
  const saved = { brand: 'Visa', cardLastDigits: '4242', userPhone: '11987654321', mainCard: true };
  // The card has to exist in the service's records as well as in the choice below, since the
  // service looks at both.
  backend.db.savedCards['usuario-de-teste'] = [saved];
  await act(() => store.dispatch(chooseSavedCard(saved)));
  await press('Pagar');
  await screen.findByText('FinishPendingOrder');
  // The default flow posts to the older address, as other tests here show, so the saved card alone
  // moves this payment to the newer one.
  expect(posts()[0]).toMatchObject({
    path: '/v3/checkout/payment',
    body: { payment: { card: { card_token_data: { isUsingTokenizedCard: true, cardData: saved } } } },
  });
});

it('has a card saved that the person wants to keep', async () => {
  await openCheckout(card);
  await act(() => store.dispatch(chooseTypedCard(true)));
  await press('Pagar');
  await screen.findByText('FinishPendingOrder');
  // An exact comparison, so the saved record may hold the last four digits but no further detail
  // of the card.
  expect(backend.db.savedCards['usuario-de-teste']).toEqual([
    { brand: 'Visa', cardLastDigits: '0115', userPhone: '11987654321', mainCard: true },
  ]);
});

// Just a refusal whose reason the app knows ends the payment early. After another refusal or an
// empty answer, the order is sent all the same, and the service decides about the card.
it.each<[string, object, RegExp | string]>([
  [
    'a refusal whose reason is known stops the order',
    { resultCode: 'Refused', refusalReasonCode: '12' },
    /^O cartão não possui saldo/,
  ],
  ['any other one doesn’t', { resultCode: 'Refused', refusalReasonCode: '3' }, 'FinishPendingOrder'],
  ['nor does a failure', {}, 'FinishPendingOrder'],
])('tries a card on one page before its order: %s', async (_, preAuth, text) => {
  await setRemoteValues({ test_ab_pre_auth_checkout: true });
  await openCheckout({ ...card, flow: ONE_PAGE });
  // Set after the checkout has opened and before the press, since the card is tried when the
  // person pays.
  backend.db.preAuth = preAuth as typeof backend.db.preAuth;
  await press('Pagar');
  expect(await screen.findByText(text)).toBeOnTheScreen();
  expect(orders()).toHaveLength(text === 'FinishPendingOrder' ? 1 : 0);
});

// Each row opens a complete checkout and then takes one thing away or breaks it. The message
// therefore comes from that one gap, and it must come before anything is posted.
it.each<[string, Choice, () => unknown, RegExp]>([
  ['a card without instalments', { methods: ['CREDIT_CARD'] }, () => undefined, /^Escolha a quantidade de parcelas/],
  ['a card without its code', card, () => typedForm().setValue('card.0.cvv', ''), /^Faltam dados de quem paga/],
  ['a card without its address', card, () => typedForm().setValue('address.0.cep', ''), /^Faltam dados de quem paga/],
  [
    'a licensing without the vehicle’s owner',
    { plate: 'ABC1D23' },
    () => typedForm().setValue('vehicle.vehicleOwnerDocument', ''),
    /^Informe o CPF ou CNPJ do proprietário/,
  ],
  [
    'a plan once another vehicle is the current one',
    { sale: { servicesPayload: plan } },
    async () => {
      // Changes the current vehicle in the service, then loads the person again so that the app
      // notices. Waiting for the total makes sure that the checkout is ready before the press.
      await savePlateApi.saveLicensePlate({ plate: 'ABC1D23' });
      await act(() => store.dispatch(fetchUser()));
      await screen.findByText(/^Total R\$/);
    },
    /^Seu veículo atual mudou/,
  ],
  [
    'a card that the page can’t encrypt',
    card,
    () => backend.faults.push({ method: 'GET', path: '/card-gateways/pagseguro.js', status: 404, times: 1 }),
    /^Verifique as informações do cartão/,
  ],
  [
    'a card whose page keeps silent',
    card,
    () => {
      // Shortens the wait for the card's page to a tenth of a second. Its script is held back and
      // not released, so the time limit is what ends the attempt.
      WAITS.cardPage = 100;
      backend.hold('/card-gateways/adyen.js');
    },
    /^Verifique as informações do cartão/,
  ],
])('sends nothing of %s', async (_, choice, prepare, text) => {
  await openCheckout(choice);
  // Comes after the opening, because the rows change the form and the state of a checkout that
  // already exists. `await` takes the rows that return no promise as well.
  await prepare();
  await press('Pagar');
  expect(await screen.findByText(text)).toBeOnTheScreen();
  expect(posts()).toEqual([]);
});
