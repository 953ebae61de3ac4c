/*
 * Answers fee questions and takes payments for the debits of a signed-in person's vehicle. The
 * payment routes differ in which reader turns the body into an order request, and all of them end
 * in one shared function. That function first looks for an earlier answer to the same attempt,
 * then checks the request against the backend's own debits, then picks the outcome of the cards.
 * Only an attempt that passes all this creates an order, saves cards and stores its answer. The
 * state lives in the backend's database object, so later requests see what earlier ones left
 * there.
 */
import { type Context, Hono } from 'hono';

import type { Debit } from '../src/api/debits/debits.ts';
import type { OrderKind } from '../src/api/orders/orderKind.ts';
import type { Backend } from './backend.ts';
import { feeOf, findProblem, isSameCard, sum } from './orderChecks.ts';
import { type OrderRequest, readNewerRequest, readOlderRequest, type RequestedPayment } from './orderRequest.ts';
import { createOrder, ordersOf } from './orders.ts';
import { CARD_OUTCOMES, CARD_RULES, type CardOutcome } from './seed/cards.ts';
import type { VehicleSeed } from './seed/vehicles.ts';
import { type SignedIn, signedIn } from './signedIn.ts';

/** The checkout service. It knows all prices itself, and refuses an order with other prices. */
export const checkout = (backend: Backend) =>
  new Hono<SignedIn>()
    .use('/checkout/*', signedIn(backend))
    .use('/v3/checkout/*', signedIn(backend))
    .use('/v4/checkout/*', signedIn(backend))
    .use('/v2/checkout/fee', signedIn(backend))
    .use('/v2/checkout/pre-auth', signedIn(backend))
    .get('/checkout/creditcard/rules', (context) => context.json({ rules: CARD_RULES }))
    .post('/v2/checkout/fee', async (context) => {
      const { vehicleId, debitsIds } = await context.req.json<{ vehicleId: number; debitsIds: (number | null)[] }>();
      if (!context.var.user.vehicleIds.includes(vehicleId)) return context.json({ error: { code: 'NOT_FOUND' } }, 404);
      // Debit ids are turned into numbers before the comparison, so a null in the list matches
      // nothing. An id that the vehicle doesn't owe is dropped without an error, and the fees
      // cover only the rest.
      const owed = debitsOf(backend, vehicleId).filter(({ id }) => debitsIds.includes(Number(id)));
      return context.json({
        fees: {
          card: feeRecord(feeOf(owed, 'CARTAO')),
          pix: feeRecord(feeOf(owed, 'PIX')),
          boleto: feeRecord(feeOf(owed, 'BOLETO')),
          boletoParcelado: feeRecord(feeOf(owed, 'BOLETO_PARCELADO')),
        },
      });
    })
    .post('/v2/checkout/pre-auth', (context) => context.json(backend.db.preAuth))
    .get('/v2/checkout/deeplink/:id', (context) => {
      const infos = backend.db.deeplinkCheckouts[context.req.param('id')];
      return infos ? context.json(infos) : context.json({ error: { code: 'NOT_FOUND' } }, 404);
    })
    .post('/checkout/payment', async (context) => order(backend, context, readOlderRequest(await context.req.json())))
    .post('/v3/checkout/payment', async (context) =>
      order(backend, context, readNewerRequest(await context.req.json())),
    )
    .post('/v4/checkout/payment', async (context) =>
      order(backend, context, readNewerRequest(await context.req.json())),
    );

/**
 * Flattens the groups into one list. A vehicle without debits on record gives an empty list, so
 * callers can filter it without a check.
 */
const debitsOf = ({ db }: Backend, vehicleId: number): Debit[] =>
  db.debits[db.vehicles[vehicleId]?.licensePlate ?? '']?.debits_groups.flatMap(({ debits }) => debits) ?? [];

/**
 * A fee of 0 gets the label for free. For other values the label is undefined, and JSON leaves the
 * field out.
 */
const feeRecord = (value: number) => ({
  label: 'Tarifa de serviço',
  value,
  valueLabel: value ? undefined : 'Grátis',
  extraInfo: {
    title: 'Tarifa de serviço',
    description: 'É o que o Tarvio cobra para pagar seus débitos e cuidar do seu pedido até o fim.',
  },
});

const order = async (backend: Backend, context: Context<SignedIn>, request: OrderRequest) => {
  const { user } = context.var;
  const { placedOrders, vehicles, savedCards } = backend.db;
  // If the connection broke, a browser may send the same attempt again by itself.
  const attempt = `${user.id} ${request.uuid}`;
  // This comes before all checks, so a repeated attempt gets its first answer even if the request
  // would now be refused. Refusals aren't stored, so the same uuid may be tried again after one.
  // Nothing awaits between here and the place where the answer is stored, so two equal requests
  // can't both create an order. An await in between would open that gap.
  const placed = placedOrders[attempt];
  if (placed) return context.json(placed);

  const vehicle = user.vehicleIds.includes(request.vehicleId) ? vehicles[request.vehicleId] : undefined;
  if (!vehicle) return context.json({ error: { code: 'NOT_FOUND' } }, 404);
  const owed = debitsOf(backend, vehicle.id);
  // The request only selects by id, while amounts and flags come from the backend's own debits. An
  // id that comes twice still selects its debit once, and an item without a matching debit adds
  // nothing here.
  const bought = owed.filter((debit) => request.items.some(({ id }) => Number(id) === Number(debit.id)));
  const own = { orders: ordersOf(backend, user), savedCards: savedCards[user.id] };
  const problem = findProblem(request, { vehicle, owed, bought, ...own });
  if (problem) return context.json(problem.body, problem.status);

  // The cast promises at least one payment. The code below reads its method and card without a
  // check, so an empty list must not get this far.
  const [first] = request.payments as [RequestedPayment];
  const outcome = outcomeOf(backend, request, vehicle);
  // No order is made and no answer is stored, so the person can send the same attempt again. By
  // then the vehicle is marked as told, and the block no longer stops it.
  if (outcome === 'blockedOnce') return context.json(first.card ? { response: BLOCKED } : { error: BLOCKED });
  if (outcome && outcome !== 'silence') {
    // The status becomes the HTTP status and everything else the body. The cast only satisfies the
    // types: a gateway error really goes out with 500.
    const { status, ...body } = REFUSALS[outcome];
    return context.json(body, status as 200);
  }

  const made = createOrder(
    backend,
    { user, vehicle },
    {
      main_service: mainServiceOf(request, bought),
      payment_method: first.method,
      items: request.items.map(({ type, ...item }) => item),
      service_fee: feeOf(bought, first.method),
      service_fee_label: 'Tarifa de serviço',
      // An order paid with two cards has no single number of instalments.
      payment_installments: request.payments.length > 1 ? undefined : first.installments || 1,
      total_price: sum(request.payments.map(({ total }) => total)),
      user_email: request.email,
      shipping_address: request.postalCode,
      isRenainfWithFee: bought.some(({ isRenainfError }) => isRenainfError),
    },
  );
  // Cards are saved only after the order exists, so a refused payment leaves none behind.
  saveCards(backend, user.id, request.payments);
  const redirect = first.method === 'BOLETO_PARCELADO' ? made.billet_link : undefined;
  const answer = { response: { status: first.card && 'approved', order: made, redirect } };
  // This must happen before the endless wait below. The repeated attempt then finds the answer at
  // once, and no second order is made.
  placedOrders[attempt] = answer;
  // The order exists, but the app never gets the answer. Nothing worse can happen to a payment.
  if (outcome === 'silence') await new Promise(() => undefined);
  return context.json(answer);
};

/**
 * Picks what happens to the payment; undefined means that it succeeds. A block is reported once
 * and then gives way to the card's own outcome. With a blocked vehicle, a licensing item and a
 * card that is refused, the first call returns 'blockedOnce' and the second 'refused'.
 */
const outcomeOf = (
  { db }: Backend,
  { items, payments }: OrderRequest,
  { licensePlate: plate, blocks }: VehicleSeed,
): CardOutcome | undefined => {
  const outcomes = payments.map(({ card }) =>
    card ? CARD_OUTCOMES[`${card.digits.bin} ${card.digits.last_four_digits}`] : undefined,
  );
  const isBlocked = blocks.length > 0 && items.some(({ type }) => type === 'LICENCIAMENTO');
  // Payments without a card, or with a card that isn't in the table, are undefined here. With two
  // cards, the first one that has an outcome decides.
  const outcome = outcomes.find(Boolean);
  if (outcome !== 'blockedOnce' && !isBlocked) return outcome;
  // The mark belongs to the plate, not to the person or the attempt. A card with the outcome
  // 'blockedOnce' sets it too, even for a vehicle without blocks.
  const wasTold = db.toldOfBlocks[plate];
  db.toldOfBlocks[plate] = true;
  if (!wasTold) return 'blockedOnce';
  return outcome === 'blockedOnce' ? undefined : outcome;
};

const BLOCKED = {
  status: 'rejected',
  name: 'VehicleHasBlocksButAllowLicenciamentoSemEcrlvError',
  suggestedMessage: 'O Detran registrou um bloqueio no seu veículo e não emite o documento dele agora.',
};

/**
 * The keys are the card outcomes that remain once 'blockedOnce' and 'silence' are handled. A new
 * outcome needs an entry here, or taking its status apart throws.
 */
const REFUSALS = {
  refusedWithReason: {
    status: 200,
    response: {
      status: 'rejected',
      code: 'REFUSED',
      refusal_message: 'Seu banco recusou este pagamento por falta de limite. Use outro cartão ou fale com ele.',
    },
  },
  refused: { status: 200, response: { status: 'rejected', code: 'REFUSED' } },
  gatewayError: { status: 500, error: { name: 'GatewayError', code: 'GATEWAY_ERROR' } },
};

/**
 * The order of the tests is the priority, and the first match wins. An order with IPVA and
 * LICENCIAMENTO counts as LICENCIAMENTO, and IPVA together with a Renainf fine counts as
 * MULTA_RENAINF.
 */
const mainServiceOf = ({ items }: OrderRequest, bought: Debit[]): OrderKind => {
  const holds = (wanted: string) => items.some(({ type }) => type === wanted);
  if (holds('SERVICE')) return 'ASSISTENCIA';
  if (holds('ECRLV')) return 'ECRLV';
  if (holds('LICENCIAMENTO')) return 'LICENCIAMENTO';
  if (bought.some(({ isRenainfError }) => isRenainfError)) return 'MULTA_RENAINF';
  return holds('IPVA') ? 'IPVA' : 'DÉBITOS';
};

const saveCards = ({ db }: Backend, userId: string, payments: RequestedPayment[]) => {
  for (const { card } of payments) {
    if (!card?.cardToSave) continue;
    const { cardBrand: brand, cardLastDigits, userPhone } = card.cardToSave;
    const saved = (db.savedCards[userId] ??= []);
    // Last digits and phone go into the comparison, but not the brand. The list grows inside the
    // loop, so a card used twice in one order is compared with its first copy too.
    if (saved.some((one) => isSameCard(one, { cardLastDigits, userPhone }))) continue;
    // The length is read before the push, so only a card that enters an empty list becomes the
    // main one. Two new cards for a person without any give true, then false.
    saved.push({ brand, cardLastDigits, userPhone, mainCard: saved.length === 0 });
  }
};
