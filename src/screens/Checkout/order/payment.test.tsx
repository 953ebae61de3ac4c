import { press } from '@test/actions';
import { backend } from '@test/backend';
import { mountUnder, signIn } from '@test/mount';
import { hurryPayments } from '@test/payments';
import { setRemoteValues } from '@test/remoteValues';
import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useEffect } from 'react';

import { buildAssistenciaServicePayload } from '@/api/checkout/assistancePayload';
import type { CheckoutPaymentMethod } from '@/api/checkout/checkoutRecords';
import type { Order } from '@/api/orders/order';
import { queryClient } from '@/api/queryClient';
import { Button, Typography } from '@/design-system';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import type { CheckoutParams } from '@/navigation/routes';
import { credentialStore } from '@/platform/credentialStore';
import { getMMKVInstance } from '@/platform/fastStore';
import { requestRestrictionsSuccess } from '@/store/blocks/blocks';
import { updateCheckoutState } from '@/store/checkout/checkout';
import { store } from '@/store/store';
import { formatAmount } from '@/utils/money';

import { type PaymentFormValues, usePaymentForm } from '../form/paymentForm';
import {
  chooseInstallments,
  choosePaymentMethods,
  chooseSavedCard,
  chooseTypedCard,
  splitTotal,
} from '../state/choices';
import { useCurrentTariffValue } from '../state/rates';
import { useStartCheckout } from '../state/useStartCheckout';
import { CheckoutProvider } from './CheckoutProvider';
import { type CheckoutFlow, ONE_PAGE, STACK } from './flows';
import { usePaymentFormContext } from './PaymentContext';
import { WAITS } from './waits';

const CPF = '52998224725';
const APPROVED = '4556 3600 0000 0115';

const cardOf = (creditCardNumber = APPROVED, nameCreditCard = 'MARIA SOUZA') => ({
  creditCardNumber,
  nameCreditCard,
  cpf: CPF,
  cvv: '123',
  expirationDate: '12/31',
});
const address = {
  cep: '01310100',
  address: 'Av. Paulista',
  addressNumber: '1578',
  addressComplement: '',
  addressNeighborhood: 'Bela Vista',
  addressCity: 'São Paulo',
  addressState: 'SP',
};
const typed: Partial<PaymentFormValues> = {
  pix: { name: 'Maria Souza', cpf: CPF },
  billet: { name: 'Maria Souza', cpf: CPF },
  address: [address, address],
  card: [cardOf(), cardOf('5198 6300 0000 0112')],
  savedCard: { cvv: '321' },
  vehicle: { vehicleOwnerDocument: CPF, userInputRenavam: '' },
};

/** A checkout without its screens: what was chosen and typed, the total, and the button. */
const Checkout = ({ flow }: { flow: CheckoutFlow }) => {
  const { isBuilt } = useStartCheckout();
  return <CheckoutProvider flow={flow}>{isBuilt && <Pay />}</CheckoutProvider>;
};

let form: ReturnType<typeof usePaymentForm>;
const keepForm = (current: typeof form) => {
  form = current;
};

const Pay = () => {
  const { processPayment, isPaying } = usePaymentFormContext();
  const { totalWithInterests } = useCheckout();
  const { isKnown } = useCurrentTariffValue();
  const ownForm = usePaymentForm();
  useEffect(() => keepForm(ownForm), [ownForm]);
  return (
    <>
      {isKnown && <Typography>{`Total ${formatAmount(totalWithInterests)}`}</Typography>}
      <Button text="Pagar" onPress={() => void processPayment()} />
      {isPaying && <Typography>Pagando</Typography>}
    </>
  );
};

type Choice = {
  plate?: string;
  /** What the screen before has selected; nothing where the checkout begins by itself. */
  selected?: number[];
  sale?: CheckoutParams;
  flow?: CheckoutFlow;
  methods?: CheckoutPaymentMethod[];
  installments?: number[];
  firstShare?: number;
  number?: string;
};

const LEADS_TO = ['TabOutlet', 'FinishPendingOrder', 'OrderDetail', 'CheckoutStack'] as const;

/** Opens a checkout that is ready to be paid. */
const open = async ({
  plate = 'MUL4T04',
  selected = [],
  sale,
  flow = STACK,
  methods = ['PIX'],
  installments = [],
  firstShare,
  number,
}: Choice = {}) => {
  // Some open one after another.
  await cleanup();
  await signIn({ plate, email: 'maria@exemplo.com.br' });
  const owed = backend.db.debits[plate]!.debits_groups.flatMap(({ debits }) => debits);
  store.dispatch(updateCheckoutState({ debits: owed.filter(({ id }) => selected.includes(Number(id))) }));
  await mountUnder('RefactoredCheckout', <Checkout flow={flow} />, [...LEADS_TO], sale);
  await screen.findByText('Pagar');
  await act(async () => {
    store.dispatch(choosePaymentMethods(methods));
    installments.forEach((count, card) => store.dispatch(chooseInstallments(count, card)));
    if (firstShare) store.dispatch(splitTotal(firstShare));
    for (const [name, value] of Object.entries(typed)) form.setValue(name as 'pix', value as never);
    if (number) form.setValue('card.0.creditCardNumber', number);
  });
  await screen.findByText(/^Total R\$/);
};

const orders = () =>
  Object.values(backend.db.orders)
    .flat()
    .filter(({ userId }) => userId);
const debitsOf = (plate: string) => backend.db.debits[plate]!.debits_groups.flatMap(({ debits }) => debits);
const posts = () => backend.requests.filter(({ method, path }) => method === 'POST' && path.endsWith('/payment'));
const card: Choice = { methods: ['CREDIT_CARD'], installments: [3] };

beforeEach(hurryPayments);

const plan = buildAssistenciaServicePayload({
  itemDescription: 'Assistência 24 horas 100 km',
  price: 1690,
  formattedPrice: 'R$ 16,90',
});

const sales: [string, Choice, object][] = [
  ['Pix', {}, { total_price: 91_233, payment_method: 'PIX', service_fee: 0 }],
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
  ['Pix, of an assistance plan', { sale: { servicesPayload: plan, assistPlans: [{}] } }, { total_price: 1690 }],
];

describe.each([
  ['in steps, to the older address', STACK, false, '/checkout/payment'],
  ['on one page, to the newer address', ONE_PAGE, true, '/v3/checkout/payment'],
])('%s', (_, flow, test_ab_new_checkout_payload_v2, path) => {
  it.each(sales)('makes one order, to the centavo, by %s', async (__, choice, expected) => {
    await setRemoteValues({ test_ab_new_checkout_payload_v2 });
    await expectOrder({ ...choice, flow }, path, expected);
  });
});

it('makes one order of two cards, each with its own instalments', () =>
  expectOrder(
    { methods: ['CREDIT_CARD', 'CREDIT_CARD'], installments: [3, 10], firstShare: 60_000 },
    '/v4/checkout/payment',
    { total_price: 66_900 + 39_509, payment_installments: undefined },
  ));

/** What the person was shown is what the back end, with its own prices, has taken. */
const expectOrder = async (choice: Choice, path: string, expected: object) => {
  await open(choice);
  const shown = screen.getByText(/^Total R\$/).props.children as string;
  await press('Pagar');
  await screen.findByText('FinishPendingOrder');

  expect(posts().map((request) => request.path)).toEqual([path]);
  expect(orders()).toEqual([expect.objectContaining(expected)]);
  expect(shown).toBe(`Total ${formatAmount(orders()[0]!.total_price!)}`);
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
  await open({ ...card, number });
  await press('Pagar');
  expect(await screen.findByText(text)).toBeOnTheScreen();
  expect(orders()).toEqual([]);

  await press('Valeu, Tarvio!');
  expect(form.getValues('card.0')).toMatchObject({ creditCardNumber: number, cvv: '123' });
  await act(() => form.setValue('card.0.creditCardNumber', APPROVED));
  await press('Pagar');
  await screen.findByText('FinishPendingOrder');
  expect(orders()).toHaveLength(1);
});

/** What the service may answer in place of an order, and what the person reads. */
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
  ['nothing that can be understood', 200, {}, /^Não recebemos a confirmação do seu pedido. Procuramos/],
  [
    'an order without its number',
    200,
    { response: { order: {} } },
    /^Não recebemos a confirmação do seu pedido. Procuramos/,
  ],
  ['a failure of something before it', 502, '<html>', /^Não recebemos a confirmação do seu pedido. Procuramos/],
  [
    'a failure that isn’t the service’s own',
    503,
    { error: { code: 503, message: 'upstream' } },
    /^Não recebemos a confirmação do seu pedido. Procuramos/,
  ],
  ['a lost connection', 0, undefined, /^Não recebemos a confirmação do seu pedido. Procuramos/],
])('makes no order of %s, and says so', async (_, status, body, text) => {
  await open();
  backend.faults.push({ method: 'POST', path: '/checkout/payment', status, body, times: 1 });
  await press('Pagar');
  expect(await screen.findByText(text)).toBeOnTheScreen();
  expect(screen.queryByText('Pagando')).toBeNull();
  expect(orders()).toEqual([]);
});

it.each<[string, Choice, string]>([
  ['a card’s order', { ...card, number: '4556 3600 0000 0669' }, 'OrderDetail'],
  ['a Pix order', {}, 'FinishPendingOrder'],
])('finds %s whose answer never came, and makes no second one', async (_, choice, screenName) => {
  await open(choice);
  // The card itself is one that the service keeps silent about.
  if (!choice.number) {
    loseAnswer(() => {
      const [order] = orders() as [Order];
      Object.assign(order, { license_plate: undefined, total_price: 91_234 });
      // One of an earlier attempt turns up only now.
      backend.db.orders.MUL4T04!.unshift({ ...order, id: 1, status: 'CANCELADO' });
    });
  }
  await press('Pagar');
  await screen.findByText(screenName);
  expect(posts()).toHaveLength(1);
  expect(orders().filter(({ status }) => status !== 'CANCELADO')).toHaveLength(1);
  expect(queryClient.getQueryCache().find({ queryKey: ['vehicleDebits'], exact: false })?.state.isInvalidated).toBe(
    true,
  );
});

/** What becomes of the answer to the next order. */
const onOrder = (change: (answer: Response) => Response) => {
  const fetch = globalThis.fetch;
  globalThis.fetch = async (input, init) => {
    const answer = await fetch(input, init);
    if (!String(input).endsWith('/payment')) return answer;
    globalThis.fetch = fetch;
    return change(answer);
  };
};

/** The service makes the next order, and its answer gets lost. */
const loseAnswer = (meanwhile?: () => void) =>
  onOrder(() => {
    meanwhile?.();
    throw new TypeError('Network request failed');
  });

it('takes a locked phone for no refusal', async () => {
  await open();
  jest.spyOn(console, 'error').mockReturnValueOnce();
  const lock = () => jest.spyOn(credentialStore, 'getValue').mockRejectedValueOnce(new Error('Bloqueado'));
  onOrder((answer) => {
    lock();
    return answer;
  });
  await press('Pagar');
  await screen.findByText('FinishPendingOrder');
  expect(posts()).toHaveLength(1);
});

it('finds the order in whose middle the app was closed', async () => {
  await open();
  let kept = '';
  onOrder((answer) => {
    kept = getMMKVInstance().getString(OPEN_ATTEMPTS)!;
    return answer;
  });
  await press('Pagar');
  await screen.findByText('FinishPendingOrder');
  expect(kept).not.toContain(CPF);

  orders()[0]!.payment_status = 'PAID';
  // The service takes its time to say that they are being paid.
  for (const debit of debitsOf('MUL4T04')) debit.inProcess = false;
  queryClient.clear();
  await open();
  getMMKVInstance().set(OPEN_ATTEMPTS, kept);
  await press('Pagar');
  await screen.findByText('OrderDetail');
  expect(posts()).toHaveLength(1);
});

const OPEN_ATTEMPTS = 'checkout.openAttempts';

it('looks for the former order before it makes another, and pays nothing while it can’t', async () => {
  await open();
  loseAnswer();
  const silence = { method: 'GET', path: '/orders', status: 500, times: 4 };
  backend.faults.push(silence);
  await press('Pagar');
  expect(await screen.findByText(/não conseguimos conferir se ele foi feito/)).toBeOnTheScreen();

  await press('Valeu, Tarvio!');
  silence.times = 1;
  await press('Pagar');
  expect(await screen.findByText(/não conseguimos conferir se ele foi feito/)).toBeOnTheScreen();

  await press('Valeu, Tarvio!');
  await press('Pagar');
  await screen.findByText('FinishPendingOrder');
  expect(posts()).toHaveLength(1);
  expect(orders()).toHaveLength(1);
});

it('waits for a card’s bank before it charges another, whatever else was paid meanwhile', async () => {
  const silent = { ...card, selected: [11], number: '4556 3600 0000 0669' };
  await open(silent);
  // The service lists the order only later.
  backend.faults.push({ method: 'GET', path: '/orders', status: 200, body: [], times: 4 });
  await press('Pagar');
  expect(await screen.findByText(/^Não recebemos a confirmação do seu pedido. Procuramos/)).toBeOnTheScreen();

  await open({ ...card, selected: [12] });
  await press('Pagar');
  await screen.findByText('FinishPendingOrder');
  expect(orders()).toHaveLength(2);

  for (const debit of debitsOf('MUL4T04')) debit.inProcess = false;
  queryClient.clear();
  await open(silent);
  WAITS.bank = 60_000;
  backend.faults.push({ method: 'GET', path: '/orders', status: 200, body: [], times: 3 });
  await press('Pagar');
  await screen.findByText('OrderDetail');
  expect(screen.getByText(new RegExp(`"id":${orders().at(-1)!.id}`))).toBeOnTheScreen();
  expect(posts()).toHaveLength(2);
});

it('pays nothing twice from two windows', async () => {
  const service = { ...card, installments: [1], sale: { servicesPayload: plan } };
  await open(service);
  await press('Pagar');
  await screen.findByText('FinishPendingOrder');

  await open(service);
  // The order was made only after the press in this window.
  const [attempt] = JSON.parse(getMMKVInstance().getString(OPEN_ATTEMPTS)!) as [object];
  getMMKVInstance().set(OPEN_ATTEMPTS, JSON.stringify([{ ...attempt, placedAt: Date.now() + 60_000 }]));
  await press('Pagar');
  await screen.findByText('OrderDetail');
  expect(posts()).toHaveLength(1);
});

it('asks for the fee again where the service has another by now', async () => {
  const fees = { pix: { label: 'Tarifa', value: 100 } };
  backend.faults.push({ method: 'POST', path: '/v2/checkout/fee', status: 200, body: { fees }, times: 1 });
  await open();
  await press('Pagar');
  expect(await screen.findByText(/^O valor do seu pedido mudou/)).toBeOnTheScreen();
  await press('Valeu, Tarvio!');
  await screen.findByText('TabOutlet');

  await open();
  await press('Pagar');
  await screen.findByText('FinishPendingOrder');
  expect(orders()).toEqual([expect.objectContaining({ total_price: 91_233 })]);
});

it.each([
  ['leads to a former order as what it is', {}, 'OrderDetail', 1],
  ['isn’t held up by a former order that was refused', { status: 'CANCELADO' }, 'FinishPendingOrder', 2],
])('%s, whatever is being paid by now', async (_, changes, screenName, count) => {
  await open({ ...card, number: '4556 3600 0000 0669' });
  backend.faults.push({ method: 'GET', path: '/orders', status: 500, times: 4 });
  await press('Pagar');
  await press('Valeu, Tarvio!');
  await act(async () => store.dispatch(choosePaymentMethods(['PIX'])));
  await screen.findByText('Total R$ 912,33');
  Object.assign(orders()[0]!, changes);
  if (count > 1) for (const debit of debitsOf('MUL4T04')) debit.inProcess = false;
  await press('Pagar');
  await screen.findByText(screenName);
  expect(posts()).toHaveLength(count);
});

it('shows no refused card as paid, even where its refusal got lost', async () => {
  await open(card);
  loseAnswer(() => Object.assign(orders()[0]!, { payment_status: 'DENIED', status: 'CANCELADO' }));
  await press('Pagar');
  expect(await screen.findByText(/^Não conseguimos confirmar seu pagamento com este Cartão/)).toBeOnTheScreen();
});

it('takes no second press for a second payment, and lets no news change the first', async () => {
  await open({ plate: 'ABC1D23' });
  backend.faults.push({ method: 'POST', path: '/checkout/payment', status: 200, delayMs: 100, times: 1 });
  const pay = screen.getByText('Pagar');
  await fireEvent.press(pay);
  await fireEvent.press(pay);
  await waitFor(() => expect(posts()).toHaveLength(1));

  const { checkout } = store.getState();
  const blocks = [{ type: 'JUDICIAL', title: 'Restrição', description: '' }];
  await act(async () => store.dispatch(requestRestrictionsSuccess(blocks)));
  expect(store.getState().checkout).toBe(checkout);
  await screen.findByText('FinishPendingOrder');
  expect(posts()).toHaveLength(1);
  expect(orders()).toEqual([expect.objectContaining({ total_price: 115_502 })]);
});

it('goes on without the document where blocks keep it back', async () => {
  await open({ ...card, number: '4556 3600 0000 0552' });
  await press('Pagar');
  await screen.findByText('CheckoutStack');
  expect(orders()).toEqual([]);
});

it('pays with a saved card, which only the newer address takes', async () => {
  await open(card);
  const saved = { brand: 'Visa', cardLastDigits: '4242', userPhone: '11987654321', mainCard: true };
  backend.db.savedCards['usuario-de-teste'] = [saved];
  await act(() => store.dispatch(chooseSavedCard(saved)));
  await press('Pagar');
  await screen.findByText('FinishPendingOrder');
  expect(posts()[0]).toMatchObject({
    path: '/v3/checkout/payment',
    body: { payment: { card: { card_token_data: { isUsingTokenizedCard: true, cardData: saved } } } },
  });
});

it('has a card saved that the person wants to keep', async () => {
  await open(card);
  await act(() => store.dispatch(chooseTypedCard(true)));
  await press('Pagar');
  await screen.findByText('FinishPendingOrder');
  expect(backend.db.savedCards['usuario-de-teste']).toEqual([
    { brand: 'Visa', cardLastDigits: '0115', userPhone: '11987654321', mainCard: true },
  ]);
});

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
  await open({ ...card, flow: ONE_PAGE });
  backend.db.preAuth = preAuth as typeof backend.db.preAuth;
  await press('Pagar');
  expect(await screen.findByText(text)).toBeOnTheScreen();
  expect(orders()).toHaveLength(text === 'FinishPendingOrder' ? 1 : 0);
});

it.each<[string, Choice, () => void, RegExp]>([
  ['a card without instalments', { methods: ['CREDIT_CARD'] }, () => undefined, /^Escolha a quantidade de parcelas/],
  ['a card without its code', card, () => form.setValue('card.0.cvv', ''), /^Faltam dados de quem paga/],
  ['a card without its address', card, () => form.setValue('address.0.cep', ''), /^Faltam dados de quem paga/],
  [
    'a licensing without the vehicle’s owner',
    { plate: 'ABC1D23' },
    () => form.setValue('vehicle.vehicleOwnerDocument', ''),
    /^Informe o CPF ou CNPJ do proprietário/,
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
      WAITS.cardPage = 100;
      backend.faults.push({ method: 'GET', path: '/card-gateways/adyen.js', status: 200, delayMs: 2000, times: 1 });
    },
    /^Verifique as informações do cartão/,
  ],
])('sends nothing of %s', async (_, choice, prepare, text) => {
  await open(choice);
  prepare();
  await press('Pagar');
  expect(await screen.findByText(text)).toBeOnTheScreen();
  expect(posts()).toEqual([]);
});
