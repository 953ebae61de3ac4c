/*
 * Plays through payments whose answer is lost, broken or misleading, and checks that the person
 * ends at the order that was made, or reads that its fate is unknown. A test opens a checkout,
 * arranges a disturbance, presses 'Pagar' and then counts the payment requests and the orders in
 * the fake back end. Disturbances come in two kinds: `onOrder` and `loseAnswer` replace
 * `globalThis.fetch` for one payment, while `backend.faults` makes chosen addresses fail a set
 * number of times. They have to be in place before the press. The stored list of attempts carries
 * what is known from one checkout to the next.
 */
import { press } from '@test/actions';
import { backend } from '@test/backend';
import {
  card,
  type Choice,
  debitsOf,
  hurryPayments,
  openCheckout,
  orders,
  plan,
  posts,
  typedForm,
} from '@test/checkout';
import { tellConnection } from '@test/connection';
import { act, screen } from '@testing-library/react-native';

import type { Order } from '@/api/orders/order';
import { queryClient } from '@/api/queryClient';
import { WAITS } from '@/api/waits';
import { credentialStore } from '@/platform/credentialStore';
import { getMMKVInstance } from '@/platform/fastStore';
import { forgetLeftData } from '@/platform/personState';
import { store } from '@/store/store';

import { choosePaymentMethods } from '../state/choices';

beforeEach(hurryPayments);

/**
 * Matches just the beginning, because `withAdvice` puts a paragraph about ordering again behind
 * the text.
 */
const NOT_CONFIRMED = /^Não recebemos a confirmação do seu pedido/;

// In each row the fake service has made its order, and just the answer is rewritten. Some rows
// drop the body, others keep the order but put an error or a pending status next to it. The card
// must not count as refused in either case.
it.each([
  ['a sign-in that was refused', 401, () => ({ error: { code: 'UNAUTHORIZED' } })],
  [
    'an error beside the order',
    200,
    (body: object) => ({ ...body, error: { name: 'X', suggestedMessage: 'Falhou.' } }),
  ],
  ['a bare failure', 500, () => ({})],
  ['a service that waited too long', 408, () => ({})],
  [
    'a bank that hasn’t decided yet',
    200,
    (body: { response: object }) => ({ response: { ...body.response, status: 'pending' } }),
  ],
])('takes %s for no refusal of the card, and finds its order', async (_, status, change) => {
  await openCheckout(card);
  onOrder(async (answer) => Response.json(change(await answer.json()), { status }));
  await press('Pagar');
  await screen.findByText('OrderDetail');
  // One request shows that the order was found by reading the list, not by sending the payment
  // again.
  expect(posts()).toHaveLength(1);
});

it.each<[string, Choice, string]>([
  ['a card’s order', { ...card, number: '4556 3600 0000 0669' }, 'OrderDetail'],
  ['a Pix order', {}, 'FinishPendingOrder'],
])('finds %s whose answer never came, and makes no second one', async (_, choice, screenName) => {
  await openCheckout(choice);
  // The service never answers for this card's number. For Pix, the answer has to get lost here.
  if (!choice.number) {
    loseAnswer(() => {
      // This runs after the service has stored the order and before the app learns of the loss.
      const [order] = orders() as [Order];
      // Without a plate, and with 91_234 centavos where the checkout showed 91_233, the order must
      // still be recognised. The cancelled copy below is made after this change, so it matches
      // just as well and has to be passed over for its status.
      Object.assign(order, { license_plate: undefined, total_price: 91_234 });
      // An order from an earlier attempt appears only now.
      backend.db.orders.MUL4T04!.unshift({ ...order, id: 1, status: 'CANCELADO' });
    });
  }
  await press('Pagar');
  await screen.findByText(screenName);
  expect(posts()).toHaveLength(1);
  expect(orders().filter(({ status }) => status !== 'CANCELADO')).toHaveLength(1);
  // The debits just bought would still be offered from the cache if finding their order late
  // didn't mark them as stale.
  expect(queryClient.getQueryCache().find({ queryKey: ['vehicleDebits'], exact: false })?.state.isInvalidated).toBe(
    true,
  );
});

/** Changes the answer to the next order. */
const onOrder = (change: (answer: Response) => Response | Promise<Response>) => {
  // Holds whatever `fetch` is current at the time of the call, so that it can be put back after
  // one payment.
  const fetch = globalThis.fetch;
  globalThis.fetch = async (input, init) => {
    // The request goes through before anything is changed, so the service has already dealt with
    // the order when `change` runs.
    const answer = await fetch(input, init);
    // Fits the older and the newer payment addresses alike. Other requests pass untouched and
    // leave the replacement in place.
    if (!String(input).endsWith('/payment')) return answer;
    // Put back before `change` runs, so that later requests are normal even where `change` throws.
    globalThis.fetch = fetch;
    return change(answer);
  };
};

/** The service makes the next order, but its answer gets lost. */
const loseAnswer = (meanwhile?: () => void) =>
  onOrder(() => {
    meanwhile?.();
    // The same error with which React Native's `fetch` rejects when the connection fails.
    throw new TypeError('Network request failed');
  });

it('takes a locked phone for no refusal', async () => {
  await openCheckout();
  jest.spyOn(console, 'error').mockReturnValueOnce();
  // Makes one read of the credentials fail. It is called from `onOrder`, after the payment was
  // answered, so it can't disturb the sending, just what the app does with the answer.
  const lock = () => jest.spyOn(credentialStore, 'getValue').mockRejectedValueOnce(new Error('Bloqueado'));
  onOrder((answer) => {
    lock();
    return answer;
  });
  await press('Pagar');
  await screen.findByText('FinishPendingOrder');
  expect(posts()).toHaveLength(1);
});

it('finds the order in whose middle the browser was closed, once its person has signed in again', async () => {
  await openCheckout();
  let kept = '';
  onOrder((answer) => {
    // Copies the stored attempts at the moment when the order exists but the page hasn't handled
    // the answer. Putting this copy back later is the same as closing the browser right here.
    kept = getMMKVInstance().getString(OPEN_ATTEMPTS)!;
    return answer;
  });
  await press('Pagar');
  await screen.findByText('FinishPendingOrder');
  // What is stored outlives the page, so the payer's CPF must not be in it.
  expect(kept).not.toContain(typedForm().getValues('pix').cpf);

  orders()[0]!.payment_status = 'PAID';
  // The service reports late that these debits are being paid.
  for (const debit of debitsOf('MUL4T04')) debit.inProcess = false;
  // The cached debits go first, so that the next checkout reads them as free again. The attempt is
  // put back before `forgetLeftData` runs, because it has to survive that call for the former
  // order to be found.
  queryClient.clear();
  getMMKVInstance().set(OPEN_ATTEMPTS, kept);
  await forgetLeftData();
  await openCheckout();
  await press('Pagar');
  await screen.findByText('OrderDetail');
  expect(posts()).toHaveLength(1);
});

/**
 * Has to equal the key under which the app stores its sent attempts, otherwise the tests read and
 * remove nothing.
 */
const OPEN_ATTEMPTS = 'checkout.openAttempts';

it('looks for the former order before it makes another, and pays nothing while it can’t', async () => {
  await openCheckout();
  loseAnswer();
  // Four failures last for the whole first press. One hits the check before sending, which goes on
  // because there is no former attempt, and the others hit the looks after the answer got lost.
  const silence = { method: 'GET', path: '/orders', status: 500, times: 4 };
  backend.faults.push(silence);
  await press('Pagar');
  expect(await screen.findByText(/não conseguimos conferir se ele foi feito/)).toBeOnTheScreen();

  await press('Valeu, Tarvio!');
  // Edits the fault that is already queued. This press now has a former attempt, so as long as the
  // list can't be read, it sends nothing.
  silence.times = 3;
  await press('Pagar');
  expect(await screen.findByText(/não conseguimos conferir se ele foi feito/)).toBeOnTheScreen();

  await press('Valeu, Tarvio!');
  await press('Pagar');
  await screen.findByText('FinishPendingOrder');
  expect(posts()).toHaveLength(1);
  expect(orders()).toHaveLength(1);
});

it.each([404, 204])('charges no card again while the orders answer %d', async (status) => {
  const service: Choice = { ...card, installments: [1], plate: 'LIV1A00', sale: { servicesPayload: plan } };
  await openCheckout(service);
  loseAnswer();
  // Neither status may pass for an empty list. With an empty list, `findFormerOrNoteSent` could
  // decide that the first order doesn't exist and send a second one.
  backend.faults.push({ method: 'GET', path: '/orders', status, times: Infinity });
  await press('Pagar');
  await press('Valeu, Tarvio!');
  await press('Pagar');
  expect(await screen.findByText(/não conseguimos conferir se ele foi feito/)).toBeOnTheScreen();
  expect(posts()).toHaveLength(1);
});

it.each([
  ['', 0],
  [', even if nobody could list them before', 1],
])('shows no older order as one that never arrived%s', async (_, times) => {
  const service: Choice = { sale: { servicesPayload: plan } };
  await openCheckout(service);
  await press('Pagar');
  await screen.findByText('FinishPendingOrder');
  // Makes the first order thirty days old. Removing the stored attempts then leaves the order list
  // as the one place that still knows of it.
  orders()[0]!.created_at = new Date(Date.now() - 30 * 86_400_000).toISOString();
  getMMKVInstance().remove(OPEN_ATTEMPTS);

  await openCheckout(service);
  backend.faults.push({ method: 'POST', path: '/checkout/payment', status: 0, times: 1 });
  // With 0, the list is read before sending and the old order's id is noted as known. With 1, that
  // read fails and no id is noted, so the order's age has to rule it out.
  backend.faults.push({ method: 'GET', path: '/orders', status: 500, times });
  await press('Pagar');
  expect(await screen.findByText(NOT_CONFIRMED)).toBeOnTheScreen();
});

it.each([
  ['listed in time', 0],
  ['listed late', 1],
])('takes the plan of one vehicle, %s, for no plan of another', async (_, times) => {
  const service: Choice = { sale: { servicesPayload: plan } };
  await openCheckout({ ...service, plate: 'LIV1A00' });
  loseAnswer();
  // Four empty lists cover the first press. A fifth also hides the first vehicle's order from the
  // check before the second payment, so it shows up later like a new one, and the plate has to
  // tell them apart.
  backend.faults.push({ method: 'GET', path: '/orders', status: 200, body: [], times: 4 + times });
  await press('Pagar');
  await screen.findByText(NOT_CONFIRMED);

  await openCheckout(service);
  backend.faults.push({ method: 'POST', path: '/checkout/payment', status: 0, times: 1 });
  await press('Pagar');
  expect(await screen.findByText(NOT_CONFIRMED)).toBeOnTheScreen();
});

it.each([
  ['once its message is closed', true],
  ['at once where its message is closed already', false],
])('looks for a lost order when the connection is back, %s', async (_, isRead) => {
  await openCheckout();
  loseAnswer();
  backend.faults.push({ method: 'GET', path: '/orders', status: 500, times: 4 });
  await press('Pagar');
  await screen.findByText(/não conseguimos conferir se ele foi feito/);
  // Where `isRead` is true, the message is still open when the connection returns, and closing it
  // starts the search. No second press on 'Pagar' is needed in either row.
  if (!isRead) await press('Valeu, Tarvio!');
  await tellConnection(true);
  if (isRead) await press('Valeu, Tarvio!');
  await screen.findByText('FinishPendingOrder');
  expect(posts()).toHaveLength(1);
});

it('waits for a card’s bank before it charges another, whatever else was paid meanwhile', async () => {
  const silent = { ...card, selected: [11], number: '4556 3600 0000 0669' };
  await openCheckout(silent);
  // The service lists the order only later.
  backend.faults.push({ method: 'GET', path: '/orders', status: 200, body: [], times: 4 });
  await press('Pagar');
  expect(
    await screen.findByText(/ainda não aparece em Pedidos\.\s+Antes .* confira se o cartão foi cobrado\.$/),
  ).toBeOnTheScreen();

  // Another debit shares no item with the silent attempt, so this payment isn't held up.
  await openCheckout({ ...card, selected: [12] });
  await press('Pagar');
  await screen.findByText('FinishPendingOrder');
  expect(orders()).toHaveLength(2);

  for (const debit of debitsOf('MUL4T04')) debit.inProcess = false;
  queryClient.clear();
  await openCheckout(silent);
  // Keeps the first attempt under way for the rest of the test. Otherwise an empty list would be
  // enough to send the payment again.
  WAITS.underWay = 60_000;
  // The first looks find nothing and the next one finds the order.
  backend.faults.push({ method: 'GET', path: '/orders', status: 200, body: [], times: 2 });
  await press('Pagar');
  await screen.findByText('OrderDetail');
  // The oldest order is last in the list, so this is the silent card's order and not the one paid
  // in between.
  expect(screen.getByText(new RegExp(`"id":${orders().at(-1)!.id}`))).toBeOnTheScreen();
  expect(posts()).toHaveLength(2);
});

it('pays nothing twice from two windows', async () => {
  const service = { ...card, installments: [1], sale: { servicesPayload: plan } };
  await openCheckout(service);
  await press('Pagar');
  await screen.findByText('FinishPendingOrder');

  await openCheckout(service);
  // The order was made while this checkout was open.
  const [attempt] = JSON.parse(getMMKVInstance().getString(OPEN_ATTEMPTS)!) as [object];
  // A plan can be bought again, so an order from before this checkout wouldn't count. Setting
  // `madeAt` to now puts it after the opening, as if another window had just bought the plan.
  getMMKVInstance().set(OPEN_ATTEMPTS, JSON.stringify([{ ...attempt, madeAt: Date.now() }]));
  await press('Pagar');
  await screen.findByText('OrderDetail');
  expect(posts()).toHaveLength(1);
});

// The last column is the number of payments sent. It is 1 where the former order still stands, and
// 2 where it was cancelled or refunded whole and so blocks nothing.
it.each([
  ['leads to a former order as what it is', {}, 'OrderDetail', 1],
  ['leads to one of which only a part was refunded', { refunds: [{ refundType: 'PARTIAL' }] }, 'OrderDetail', 1],
  ['isn’t held up by one that was refunded whole', { refunds: [{ refundType: 'TOTAL' }] }, 'FinishPendingOrder', 2],
  ['isn’t held up by a former order that was refused', { status: 'CANCELADO' }, 'FinishPendingOrder', 2],
])('%s, whatever is being paid by now', async (_, changes, screenName, count) => {
  await openCheckout({ ...card, number: '4556 3600 0000 0669' });
  backend.faults.push({ method: 'GET', path: '/orders', status: 500, times: 4 });
  await press('Pagar');
  await press('Valeu, Tarvio!');
  // The second attempt pays by another method but for the same debits, and it is the debits that
  // link it to the former one.
  await act(async () => store.dispatch(choosePaymentMethods(['PIX'])));
  await screen.findByText('Total R$ 912,33');
  Object.assign(orders()[0]!, changes);
  // Debits in process are left out of an order, so they must be free again where a second one is
  // expected.
  if (count > 1) for (const debit of debitsOf('MUL4T04')) debit.inProcess = false;
  await press('Pagar');
  await screen.findByText(screenName);
  expect(posts()).toHaveLength(count);
});

it('shows no refused card as paid, even where its refusal got lost', async () => {
  await openCheckout(card);
  // A cancelled card order of this attempt, which is no longer under way, proves the refusal.
  // `lookForOrder` then answers with the text for a denied card, not with an unconfirmed order.
  loseAnswer(() => Object.assign(orders()[0]!, { payment_status: 'DENIED', status: 'CANCELADO' }));
  await press('Pagar');
  expect(await screen.findByText(/^Não conseguimos confirmar seu pagamento com este Cartão/)).toBeOnTheScreen();
});
