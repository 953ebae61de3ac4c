import { createDecipheriv } from 'node:crypto';

import { type Context, Hono } from 'hono';

import type { QuotationInput, SuhaiProposalRequest } from '../src/api/insurance/quotations.ts';
import type { Backend } from './backend.ts';
import { insurancesOf, offersFor } from './insurance.ts';
import { pdfOf } from './pdf.ts';
import { CARD_OUTCOMES } from './seed/cards.ts';
import { newInsurance } from './seed/insurance.ts';
import { INSURERS, plansOf, usagesOf } from './seed/quotations.ts';
import { type SignedIn, signedIn } from './signedIn.ts';

const SERVICE = '/vehicle-insurance-service/v1';

/** The number of days for which an offer is valid, with the day on which it was made. */
const VALIDITY = 4;

/** The insurers' prices for a vehicle, and what happens to an offer that the person accepts. */
export const quotations = (backend: Backend) =>
  new Hono<SignedIn>()
    .use(`${SERVICE}/*`, signedIn(backend))
    .get(`${SERVICE}/quotation/vehicle-usage-list`, (context) => context.json(usagesOf(context.req.query('type'))))
    .get(`${SERVICE}/quotation/insurance-companies-list`, (context) => context.json(INSURERS))
    .get(`${SERVICE}/quotation`, (context) => {
      const saved = findSaved(backend, context, Number(context.req.query('vehicleId')));
      if (!saved) return notFound(context);
      const { params, quotation = [], createdAt } = saved;
      const { user } = params.data;
      // A quotation that came with a vehicle belongs to the person who registers the vehicle.
      const phone = user.phone || context.var.user.phone;
      return context.json({
        params: { ...params, data: { ...params.data, user: { ...user, phone } } },
        quotation,
        createdAt,
        daysRemaining: daysLeft(createdAt),
        minimumAmountPerMonth: Math.min(...quotation.flatMap(monthlyPrices)),
      });
    })
    .post(`${SERVICE}/quotation`, async (context) => {
      const { partners, data } = await context.req.json<QuotationInput>();
      const { vehicleId, fipeCode } = data.vehicle;
      const vehicle = context.var.user.vehicleIds.includes(vehicleId) && backend.db.vehicles[vehicleId];
      const version =
        vehicle && backend.db.fipe[vehicle.licensePlate]?.versions.find(({ value }) => value === fipeCode);
      const offers = offersFor(backend, context.var.user, vehicleId);
      const willing = partners.filter((name) => offers?.[name]?.eligible);
      if (!version || willing.length === 0) return context.json({ message: 'No quotation available' });
      const quotation = plansOf(willing, version.price);
      backend.db.savedQuotations[vehicleId] = {
        params: { partners, data },
        quotation,
        createdAt: new Date().toISOString(),
        userId: context.var.user.id,
      };
      return context.json(quotation);
    })
    .post(`${SERVICE}/suhai/proposal`, async (context) => propose(backend, context, await context.req.json()))
    .get(`${SERVICE}/suhai/:kind/conditions`, (context) => {
      const title = { general: 'Condições gerais do seguro', assist: 'Condições da assistência 24h' }[
        context.req.param('kind')
      ];
      if (!title) return notFound(context);
      const lines = ['Suhai Seguradora', 'O que o seguro cobre, o que fica de fora e como pedir ajuda.'];
      return context.body(pdfOf(title, lines), 200, { 'Content-Type': 'application/pdf' });
    });

const daysLeft = (createdAt: string) =>
  Math.max(VALIDITY - Math.floor((Date.now() - Date.parse(createdAt)) / 86_400_000), 0);

const notFound = (context: Context) => context.json({ error: { code: 'NOT_FOUND' } }, 404);

const monthlyPrices = ({ quotations: offers }: { quotations: { princePerMonth: number }[] }) =>
  offers.map(({ princePerMonth }) => princePerMonth);

/** The last quotation for a person's own vehicle. */
const findSaved = ({ db }: Backend, { var: { user } }: Context<SignedIn>, vehicleId: number) => {
  const saved = db.savedQuotations[vehicleId];
  const isTheirs = user.vehicleIds.includes(vehicleId) && (!saved?.userId || saved.userId === user.id);
  return isTheirs ? saved : undefined;
};

/**
 * The person accepts an offer. If their card was refused, the offer can't be used again, and the insurer has to make a new
 * one.
 */
const propose = async (backend: Backend, context: Context<SignedIn>, proposal: SuhaiProposalRequest) => {
  const { db } = backend;
  const { user, payment, partner, protocol } = proposal;
  const { vehicleId } = proposal.vehicle;
  const saved = findSaved(backend, context, vehicleId);
  const plan = saved?.quotation?.flatMap(({ quotations: offers }) => offers).find((one) => one.protocol === protocol);
  const installment = plan?.quotation.installments.find(({ number }) => number === payment.installments);
  const { cep, street, number: house } = user.address ?? {};
  const isWhole = [user.name, user.cpf, user.email, cep, street, house].every(Boolean);
  if (
    !plan ||
    daysLeft(saved!.createdAt) === 0 ||
    !installment ||
    plan.quotation.coverageCode !== payment.coverageCode ||
    !isWhole
  ) {
    return context.json({ message: 'Invalid proposal' }, 422);
  }
  const trueModel = db.chassisModels[vehicleId];
  if (trueModel && saved?.params.data.vehicle.fipeCode !== trueModel) {
    return context.json({ message: 'Vehicle with wrong model' }, 422);
  }

  const isByCard = payment.paymentMethod === 'CARTAO';
  const number = isByCard && decipher(db.remoteConfig.suhai_credit_card_config, payment.creditCardPayment?.cardNumber);
  if (isByCard && !number) return context.json({ message: 'Invalid card' }, 422);
  const outcome = number ? CARD_OUTCOMES[`${number.slice(0, 6)} ${number.slice(-4)}`] : undefined;
  if (outcome === 'gatewayError') return context.json({ message: 'Gateway error' }, 500);
  if (outcome === 'refused' || outcome === 'refusedWithReason') {
    delete db.savedQuotations[vehicleId];
    return context.json({ message: 'Payment refused' }, 402);
  }

  const orders = (db.insurances[context.var.user.phone] ??= insurancesOf(backend, context.var.user));
  const order = newInsurance({
    id: FIRST_ORDER + Object.values(db.insurances).flat().length,
    partner,
    vehicleId,
    userEmail: user.email,
    planName: plan.quotation.name,
    installments: installment.number,
    installmentsValue: installment.value,
    paymentMethod: payment.paymentMethod,
    percentageCoverage: 100,
  });
  orders.unshift(order);
  delete db.savedQuotations[vehicleId];
  // The order exists, but the app never gets the answer. Nothing worse can happen.
  if (outcome === 'silence') await new Promise(() => undefined);
  const pdf = pdfOf('Proposta de seguro', [
    `Proposta ${order.id}`,
    `Segurado: ${user.name}`,
    `Veículo: ${db.vehicles[vehicleId]!.licensePlate}`,
    `Plano: ${plan.quotation.name}`,
  ]);
  return context.json({ pdf: Buffer.from(pdf).toString('base64') });
};

const FIRST_ORDER = 9001;

type CipherKey = { encKey: string; iv: string };

/** The number of a card, which the app has encrypted with one of its keys. */
const decipher = (config: unknown, text = '') => {
  for (const { encKey, iv } of Object.values(config as Record<string, CipherKey>)) {
    try {
      const cipher = createDecipheriv('aes-256-cbc', Buffer.from(encKey, 'hex'), Buffer.from(iv, 'hex'));
      const number = cipher.update(text, 'base64', 'utf8') + cipher.final('utf8');
      if (/^\d{13,19}$/.test(number)) return number;
    } catch {
      // It was encrypted with the other key.
    }
  }
  return undefined;
};
