import { type Context, Hono } from 'hono';

import type { TokenizedCard } from '../src/api/checkout/checkoutRecords.ts';
import type { Debit } from '../src/api/debits/debits.ts';
import { getOngoingECrlvOrder, type Order } from '../src/api/orders/order.ts';
import type { Backend } from './backend.ts';
import { forbiddenMethods } from './debits.ts';
import { type OrderRequest, readNewerRequest, readOlderRequest, type RequestedPayment } from './orderRequest.ts';
import { createOrder, ordersOf } from './orders.ts';
import {
  ASSISTANCE_PRICES,
  BOLETO_FEE,
  CARD_OUTCOMES,
  CARD_RULES,
  type CardOutcome,
  DOCUMENT_PRICE,
} from './seed/cards.ts';
import { FEES, ruledOutBy } from './seed/debits.ts';
import type { Purchase } from './seed/orders.ts';
import type { VehicleSeed } from './seed/vehicles.ts';
import { canIssueDocument } from './services.ts';
import { type SignedIn, signedIn } from './signedIn.ts';

/** The checkout service: it knows what everything costs by itself, and takes no order that says otherwise. */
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

const debitsOf = ({ db }: Backend, vehicleId: number): Debit[] =>
  db.debits[db.vehicles[vehicleId]?.licensePlate ?? '']?.debits_groups.flatMap(({ debits }) => debits) ?? [];

/** The app's own service, with the licensing or else with RENAINF fines, and what the way to pay costs. */
const feeOf = (bought: Debit[], method: Purchase['payment_method']) => {
  const hasLicensing = bought.some(({ debitType }) => debitType === 'LICENCIAMENTO');
  const hasRenainf = bought.some(({ isRenainfError }) => isRenainfError);
  return (hasLicensing ? FEES.licensing : hasRenainf ? FEES.renainf : 0) + (method === 'BOLETO' ? BOLETO_FEE : 0);
};

const feeRecord = (value: number) => ({
  label: 'Tarifa de serviço',
  value,
  valueLabel: value ? undefined : 'Grátis',
  extraInfo: {
    title: 'Tarifa de serviço',
    description: 'É o que o Tarvio cobra para pagar seus débitos e cuidar do seu pedido até o fim.',
  },
});

type Refusal = { status: 400 | 404 | 409 | 422; body: object };

const refusal = (status: Refusal['status'], name: string, suggestedMessage: string, rest: object = {}): Refusal => ({
  status,
  body: { code: name, error: { name, code: name, suggestedMessage, should_refresh_app: status === 409 }, ...rest },
});

const order = async (backend: Backend, context: Context<SignedIn>, request: OrderRequest) => {
  const { user } = context.var;
  const { placedOrders, vehicles, savedCards } = backend.db;
  // A browser whose connection broke may send the same attempt again by itself.
  const placed = placedOrders[request.uuid];
  if (placed) return context.json(placed);

  const vehicle = user.vehicleIds.includes(request.vehicleId) ? vehicles[request.vehicleId] : undefined;
  if (!vehicle) return context.json({ error: { code: 'NOT_FOUND' } }, 404);
  const owed = debitsOf(backend, vehicle.id);
  const bought = owed.filter((debit) => request.items.some(({ id }) => Number(id) === Number(debit.id)));
  const problem =
    checkPapers(request, vehicle) ??
    checkItems(request, bought) ??
    checkDocument(request, vehicle, ordersOf(backend, user)) ??
    checkSelection(request, bought, owed) ??
    checkPayments(request, bought) ??
    checkSavedCards(request, savedCards[user.id]);
  if (problem) return context.json(problem.body, problem.status);

  const [first] = request.payments as [RequestedPayment];
  const outcome = outcomeOf(backend, request, vehicle);
  if (outcome === 'blockedOnce') return context.json(first.card ? { response: BLOCKED } : { error: BLOCKED });
  if (outcome && outcome !== 'silence') {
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
      payment_installments: first.installments || 1,
      total_price: sum(request.payments.map(({ total }) => total)),
      user_email: request.email,
      shipping_address: request.postalCode,
      isRenainfWithFee: bought.some(({ isRenainfError }) => isRenainfError),
    },
  );
  saveCards(backend, user.id, request.payments);
  const redirect = first.method === 'BOLETO_PARCELADO' ? made.billet_link : undefined;
  const answer = { response: { status: first.card && 'approved', order: made, redirect } };
  placedOrders[request.uuid] = answer;
  // The order is there; that the app never hears of it is the worst that can happen to a payment.
  if (outcome === 'silence') await new Promise(() => undefined);
  return context.json(answer);
};

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);

const checkPapers = (
  { ownerDocument, renavam }: OrderRequest,
  { ownerCpf, renavam: own, licensePlate }: { ownerCpf?: string; renavam: string; licensePlate: string },
) => {
  const rest = { extra_args: { licensePlate } };
  if (ownerDocument && ownerDocument !== ownerCpf) {
    return refusal(400, 'WRONG_OWNER_CPF', 'O CPF informado não é o do proprietário do veículo.', rest);
  }
  if (renavam && Number(renavam) !== Number(own)) {
    return refusal(400, 'WRONG_INPUT_RENAVAM', 'O Renavam informado não é o deste veículo.', rest);
  }
  return undefined;
};

const checkItems = ({ items, payments }: OrderRequest, bought: Debit[]) => {
  if (items.length === 0) return refusal(422, 'NO_ITEMS', 'Seu pedido está vazio.');
  const prices: Record<string, number[]> = { ECRLV: [DOCUMENT_PRICE], SERVICE: ASSISTANCE_PRICES };
  for (const { id, type, price } of items) {
    const debit = bought.find((one) => Number(one.id) === Number(id));
    if (debit?.inProcess) return refusal(409, 'IN_PROCESS', 'Estes débitos já estão em outro pedido seu.');
    const isRight = debit ? debit.isPayable && debit.amount === price : !id && prices[type]?.includes(price);
    if (!isRight) return PRICE_CHANGED;
  }
  const forbidden = bought
    .map(forbiddenMethods)
    .find(({ forbiddenPaymentMethods }) => payments.some(({ method }) => forbiddenPaymentMethods.includes(method)));
  return forbidden && refusal(422, 'FORBIDDEN_METHOD', forbidden.message);
};

/** It is sold where it can be issued, and once. */
const checkDocument = ({ items }: OrderRequest, vehicle: VehicleSeed, orders: Order[]) => {
  if (!items.some(({ type }) => type === 'ECRLV')) return undefined;
  if (!canIssueDocument(vehicle)) {
    return refusal(422, 'NO_DOCUMENT', 'O documento deste veículo não pode ser emitido agora.');
  }
  return getOngoingECrlvOrder(orders, { lastPlate: vehicle.licensePlate }).length > 0
    ? refusal(409, 'IN_PROCESS', 'Este documento já está em outro pedido seu.')
    : undefined;
};

/** Nothing twice, no two ways to pay the same, and nothing without what has to be paid along. */
const checkSelection = ({ items }: OrderRequest, bought: Debit[], owed: Debit[]) => {
  const isIn = (ids: Set<string>) => (debit: Debit) => ids.has(String(debit.id));
  const isDouble = items.filter(({ id }) => id !== undefined).length > bought.length;
  const needed = new Set(bought.flatMap(({ dependencies = [] }) => dependencies.map(String)));
  const isLeftOut = (debit: Debit) => debit.isPayable && !debit.inProcess && !bought.includes(debit);
  return isDouble || bought.some(isIn(ruledOutBy(bought))) || owed.filter(isIn(needed)).some(isLeftOut)
    ? refusal(422, 'INVALID_SELECTION', 'Estes débitos não podem ser pagos assim. Confira sua seleção.')
    : undefined;
};

const PRICE_CHANGED = refusal(
  409,
  'PRICE_CHANGED',
  'O valor do seu pedido mudou. Confira seus débitos atualizados e tente de novo.',
);

/** Interest is charged once on the whole amount of a card, cut to a whole centavo. A service has none. */
const checkPayments = ({ items, payments, cart }: OrderRequest, bought: Debit[]) => {
  const fee = feeOf(bought, payments[0]!.method);
  const expected = sum(items.map(({ price }) => price)) + fee;
  if (sum(payments.map(({ amount }) => amount)) !== expected) return PRICE_CHANGED;
  const isSummedUp = !cart || (cart.serviceFee === fee && cart.totalAmount === sum(payments.map(({ total }) => total)));
  if (!isSummedUp) return PRICE_CHANGED;
  const isService = items.some(({ type }) => type === 'SERVICE');
  for (const { amount, total, installments, card } of payments) {
    const rule = isService ? { interests: 0 } : CARD_RULES.find(({ installment }) => installment === installments);
    const interests = card ? rule?.interests : 0;
    if (interests === undefined || total !== Math.trunc(Number((amount * (1 + interests / 100)).toFixed(6)))) {
      return PRICE_CHANGED;
    }
    if (card && !isEncrypted(card)) return refusal(422, 'INVALID_CARD', '');
  }
  return undefined;
};

/** Somebody may have deleted it on another phone. */
const checkSavedCards = ({ payments }: OrderRequest, kept: TokenizedCard[] = []) =>
  payments.every(({ card }) => !card?.savedCard || kept.some((one) => isSameCard(one, card.savedCard!)))
    ? undefined
    : refusal(422, 'UNKNOWN_CARD', 'Este cartão não está mais salvo. Escolha outra forma de pagamento.');

type CardKey = Partial<Pick<TokenizedCard, 'userPhone' | 'cardLastDigits'>>;

const isSameCard = (one: CardKey, other: CardKey) =>
  one.userPhone === other.userPhone && one.cardLastDigits === other.cardLastDigits;

/** Texts of the gateways' scripts; of a saved card the security code alone. */
const isEncrypted = ({ encrypted, savedCard }: NonNullable<RequestedPayment['card']>) => {
  const { holderName, encryptedSecurityCode = '', ...others } = encrypted;
  return [encryptedSecurityCode, ...(savedCard ? [] : Object.values(others))].every((text) => text.length > 300);
};

const outcomeOf = (
  { db }: Backend,
  { items, payments }: OrderRequest,
  { licensePlate: plate, blocks }: VehicleSeed,
): CardOutcome | undefined => {
  const outcomes = payments.map(({ card }) =>
    card ? CARD_OUTCOMES[`${card.digits.bin} ${card.digits.last_four_digits}`] : undefined,
  );
  const isBlocked = blocks.length > 0 && items.some(({ type }) => type === 'LICENCIAMENTO');
  const outcome = outcomes.find(Boolean);
  if (outcome !== 'blockedOnce' && !isBlocked) return outcome;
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

const mainServiceOf = ({ items }: OrderRequest, bought: Debit[]) => {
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
    if (saved.some((one) => isSameCard(one, { cardLastDigits, userPhone }))) continue;
    saved.push({ brand, cardLastDigits, userPhone, mainCard: saved.length === 0 });
  }
};
