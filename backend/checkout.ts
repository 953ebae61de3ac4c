import { type Context, Hono } from 'hono';

import type { Debit } from '../src/api/debits/debits.ts';
import type { Backend } from './backend.ts';
import { forbiddenMethods } from './debits.ts';
import { type OrderRequest, readNewerRequest, readOlderRequest, type RequestedPayment } from './orderRequest.ts';
import { createOrder } from './orders.ts';
import {
  ASSISTANCE_PRICES,
  BOLETO_FEE,
  CARD_OUTCOMES,
  CARD_RULES,
  type CardOutcome,
  DOCUMENT_PRICE,
} from './seed/cards.ts';
import { FEES } from './seed/debits.ts';
import type { Purchase } from './seed/orders.ts';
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
  const vehicle = user.vehicleIds.includes(request.vehicleId) ? backend.db.vehicles[request.vehicleId] : undefined;
  if (!vehicle) return context.json({ error: { code: 'NOT_FOUND' } }, 404);
  const bought = request.items.flatMap(({ id }) =>
    id === undefined ? [] : debitsOf(backend, vehicle.id).filter((debit) => Number(debit.id) === Number(id)),
  );
  const problem =
    checkPapers(request, vehicle) ?? checkItems(request, bought) ?? checkPayments(request, bought) ?? undefined;
  if (problem) return context.json(problem.body, problem.status);

  const [first] = request.payments as [RequestedPayment];
  const outcome = outcomeOf(backend, request, vehicle.licensePlate);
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
  // The order is there; that the app never hears of it is the worst that can happen to a payment.
  if (outcome === 'silence') await new Promise(() => undefined);
  return context.json({
    response: {
      status: first.card && 'approved',
      order: made,
      redirect: first.method === 'BOLETO_PARCELADO' ? made.billet_link : undefined,
    },
  });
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

const PRICE_CHANGED = refusal(
  409,
  'PRICE_CHANGED',
  'O valor do seu pedido mudou. Confira seus débitos atualizados e tente de novo.',
);

/** Interest is charged once on the whole amount of a card, cut to a whole centavo. A service has none. */
const checkPayments = ({ items, payments }: OrderRequest, bought: Debit[]) => {
  const expected = sum(items.map(({ price }) => price)) + feeOf(bought, payments[0]!.method);
  if (sum(payments.map(({ amount }) => amount)) !== expected) return PRICE_CHANGED;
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

/** Texts of the gateways' scripts; of a saved card the security code alone. */
const isEncrypted = ({ encrypted, savedCard }: NonNullable<RequestedPayment['card']>) => {
  const { holderName, encryptedSecurityCode = '', ...others } = encrypted;
  return [encryptedSecurityCode, ...(savedCard ? [] : Object.values(others))].every((text) => text.length > 300);
};

const outcomeOf = ({ db }: Backend, { payments }: OrderRequest, plate: string): CardOutcome | undefined => {
  const outcomes = payments.map(({ card }) =>
    card ? CARD_OUTCOMES[`${card.digits.bin} ${card.digits.last_four_digits}`] : undefined,
  );
  const outcome = outcomes.find(Boolean);
  if (outcome !== 'blockedOnce') return outcome;
  const wasTold = db.toldOfBlocks[plate];
  db.toldOfBlocks[plate] = true;
  return wasTold ? undefined : outcome;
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
  blockedOnce: {
    status: 200,
    response: {
      status: 'rejected',
      name: 'VehicleHasBlocksButAllowLicenciamentoSemEcrlvError',
      suggestedMessage: 'O Detran registrou um bloqueio no seu veículo e não emite o documento dele agora.',
    },
  },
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
    saved.push({ brand, cardLastDigits, userPhone, mainCard: saved.length === 0 });
  }
};
