/*
 * Takes a person through a Justos subscription in a fixed order: user data, vehicle, answers,
 * validation, proposal, payment. The token from the first step names a record in
 * db.justosRequests, and the later steps fill that record in and check what is already there.
 * Validation turns it into a quotation stored by vehicle, and a proposal turns one plan of that
 * quotation into an unpaid policy. The payment page is opened outside the signed-in routes, and
 * paying there adds a finished order to the person's insurance orders.
 */
import { randomUUID } from 'node:crypto';

import { type Context, Hono } from 'hono';
import { html } from 'hono/html';

import type {
  JustosAnswerRequest,
  JustosProposalRequest,
  JustosQuotation,
  JustosUserInfo,
  JustosVehicleRequest,
} from '../src/api/insurance/justos.ts';
import type { Backend } from './backend.ts';
import { HERE } from './here.ts';
import { insurancesOf, offersFor } from './insurance.ts';
import { findByPlate } from './ownVehicle.ts';
import { newInsurance } from './seed/insurance.ts';
import { justosQuotationOf, justosVersionsOf } from './seed/justos.ts';
import { type SignedIn, signedIn } from './signedIn.ts';

const SERVICE = '/vehicle-insurance-service/v1/justos';

/** Justos insures no car that costs more than this. */
const HIGHEST_PRICE = 150_000;

/** Insurance by subscription, from the request for a price to the page where the person pays. That page is Justos's own. */
export const justos = (backend: Backend) =>
  new Hono<SignedIn>()
    .use(`${SERVICE}/*`, signedIn(backend))
    .get(`${SERVICE}/quotation`, (context) => {
      const vehicleId = Number(context.req.query('vehicleId'));
      // A missing vehicleId becomes NaN, which matches no vehicle of the person, so it is refused
      // like somebody else's vehicle.
      const quotation = context.var.user.vehicleIds.includes(vehicleId) && backend.db.quotations[vehicleId];
      return quotation ? context.json(quotation) : refuse(context, 404);
    })
    .post(`${SERVICE}/user`, async (context) => {
      const { cep, cpf, email, name, phone } = await context.req.json<JustosUserInfo>();
      // An empty string counts as missing. The phone must be the one that signed in, because
      // findRequest later compares it with the person who sends the token.
      if (![cep, cpf, email, name].every(Boolean) || phone !== context.var.user.phone) return refuse(context, 400);
      const token = randomUUID();
      backend.db.justosRequests[token] = { phone };
      return context.json({ token });
    })
    .get(`${SERVICE}/fipe`, (context) => {
      const vehicle = findOwn(backend, context, context.req.query('plate'));
      if (!vehicle || !findRequest(backend, context, context.req.query('token'))) return refuse(context, 404);
      return context.json({ vehicles: justosVersionsOf(vehicle, backend.db.fipe[vehicle.licensePlate]!) });
    })
    .post(`${SERVICE}/vehicle`, async (context) => {
      const { user, vehicle, token } = await context.req.json<JustosVehicleRequest>();
      const own = findOwn(backend, context, vehicle.plate);
      const request = findRequest(backend, context, token);
      // The code must be among the versions listed for this very plate. The validation step relies
      // on this when it looks up the price without a check.
      const version =
        own && backend.db.fipe[own.licensePlate]?.versions.find(({ value }) => value === vehicle.fipeCode);
      // The plate and the vehicleId come separately from the client, so both must point to the
      // same vehicle.
      if (!request || !version || own.id !== vehicle.vehicleId || !user.cpf) return refuse(context, 400);
      Object.assign(request, { vehicleId: own.id, fipeCode: vehicle.fipeCode });
      return context.json({});
    })
    .post(`${SERVICE}/answer`, async (context) => {
      const { questions, token } = await context.req.json<JustosAnswerRequest>();
      const request = findRequest(backend, context, token);
      const { isArmored, isAppDriver, hasInsurance, driverUnder24, bonusScore } = questions;
      const isWhole = [hasInsurance, driverUnder24].every((answer) => typeof answer === 'boolean');
      // Only an explicit false passes, so a question left unanswered is refused just like a yes.
      const isTaken = isArmored === false && isAppDriver === false;
      // The vehicle step must come first, since it sets vehicleId. A bonusScore needs a current
      // insurance, but 0 passes without one.
      if (!request?.vehicleId || !isWhole || !isTaken || (bonusScore && !hasInsurance)) return refuse(context, 400);
      request.isAnswered = true;
      return context.json({});
    })
    .get(`${SERVICE}/validation/status`, (context) => {
      const token = context.req.query('token');
      const request = findRequest(backend, context, token);
      const vehicle = findOwn(backend, context, context.req.query('plate'));
      if (!request || !vehicle || vehicle.id !== request.vehicleId) return refuse(context, 404);
      // This is a normal answer and not an error, so the client can ask again once the answers are
      // in.
      if (!request.isAnswered) return context.json({ validated: false });
      const { versions } = backend.db.fipe[vehicle.licensePlate]!;
      const { price } = versions.find(({ value }) => value === request.fipeCode)!;
      // The limit itself is still accepted: 150,000 gets a quotation, 150,001 gets 422.
      if (price > HIGHEST_PRICE) return context.json({ message: 'Valor do veículo acima do limite' }, 422);
      const quotation = justosQuotationOf(price);
      // There is one quotation per vehicle, so a new validation replaces the former one. The token
      // is stored with it, and the quotation route returns it along with the plans.
      backend.db.quotations[vehicle.id] = { ...quotation, token };
      return context.json({ validated: true, quotation });
    })
    .post(`${SERVICE}/proposal`, async (context) => {
      const { quoteId, price, token } = await context.req.json<JustosProposalRequest>();
      // Without a request of this person's, vehicleId falls back to 0, and the checks below decide
      // on that.
      const { vehicleId = 0 } = findRequest(backend, context, token) ?? {};
      const quotation = backend.db.quotations[vehicleId] as JustosQuotation | undefined;
      // The price from the client serves to pick a plan. It must equal the price of a plan in the
      // stored quotation, and quoteId must name that quotation, so an outdated quote is refused.
      const plan = quotation?.quoteId === quoteId && quotation.plans.find((one) => one.price === price);
      // The offers are worked out again, because the vehicle may have got insured since the
      // quotation.
      const isOffered = offersFor(backend, context.var.user, vehicleId)?.JUSTOS?.eligible;
      if (!plan || !isOffered) return refuse(context, 400);
      // With two policies stored, the next id is 7001 + 2 = 7003. This counts on policies staying
      // in the record: after a deletion, an id in use could come up again.
      const id = FIRST_POLICY + Object.keys(backend.db.justosPolicies).length;
      backend.db.justosPolicies[id] = {
        phone: context.var.user.phone,
        vehicleId,
        plan: plan.title,
        price,
        paid: false,
      };
      // HERE is a placeholder, which nameHere replaces in JSON answers with the origin of the
      // request.
      return context.json({ vehiclePolicyId: id, paymentUrl: `${HERE}/outside/justos/${id}` });
    })
    .get(`${SERVICE}/proposal/payment`, (context) => {
      const policy = backend.db.justosPolicies[context.req.query('vehiclePolicyId') ?? ''];
      // An unknown id has no phone, so it gets the same 404 as another person's policy.
      if (policy?.phone !== context.var.user.phone) return refuse(context, 404);
      return context.json({
        paid: policy.paid,
        ...(policy.paid && { justosUrl: `${HERE}/outside/App%20da%20Justos` }),
      });
    })
    .get('/outside/justos/:id', (context) => {
      const policy = backend.db.justosPolicies[context.req.param('id')];
      return policy ? context.html(paymentPage(policy.plan, policy.price, policy.paid)) : refuse(context, 404);
    })
    .post('/outside/justos/:id', (context) => {
      // Paying a second time shows the page for a received payment again and changes nothing.
      const policy = payJustos(backend, context.req.param('id'));
      return policy ? context.html(paymentPage(policy.plan, policy.price, true)) : refuse(context, 404);
    });

const FIRST_POLICY = 7001;

const refuse = (context: Context, status: 400 | 404) => context.json({ message: 'Invalid request' }, status);

/**
 * Somebody else's vehicle gives undefined, just like an unknown one, so the callers need one check
 * for both.
 */
const findOwn = (backend: Backend, { var: { user } }: Context<SignedIn>, plate?: string) => {
  const vehicle = findByPlate(backend, plate);
  return vehicle && user.vehicleIds.includes(vehicle.id) ? vehicle : undefined;
};

const findRequest = ({ db }: Backend, { var: { user } }: Context<SignedIn>, token = '') => {
  const request = db.justosRequests[token];
  // A request that holds a phone belongs to that phone. One without a phone belongs to whoever has
  // its vehicle. For an unknown token the result is undefined either way.
  const isOwn = request?.phone ? request.phone === user.phone : user.vehicleIds.includes(request?.vehicleId ?? 0);
  return isOwn ? request : undefined;
};

/** After the payment the vehicle is insured, so nobody offers the insurance any more. */
export const payJustos = (backend: Backend, id: string) => {
  const policy = backend.db.justosPolicies[id];
  // A paid policy goes back as it is, so that a repeated payment adds no second order.
  if (!policy || policy.paid) return policy;
  const { phone, vehicleId, plan, price } = policy;
  const order = newInsurance({ id: Number(id), partner: 'JUSTOS', status: 'CONCLUIDO', vehicleId, planName: plan });
  // insurancesOf brings in the seed orders first. If the person has none, it returns an array that
  // is not in db, and the assignment stores it so that the new order is kept.
  const orders = (backend.db.insurances[phone] ??= insurancesOf(backend, backend.db.users[phone]!));
  // The order goes to the front because the list has the newest first.
  orders.unshift({ ...order, installmentsValue: price, paidAt: order.createdAt });
  policy.paid = true;
  return policy;
};

/**
 * The form has no action, so it posts to the address of the page itself, where the POST route
 * takes the payment. A price of 89.9 shows as 89,90.
 */
const paymentPage = (plan: string, price: number, isPaid: boolean) =>
  html`<!doctype html>
    <html lang="pt-BR">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width" />
      <title>Pagamento da Justos</title>
      <body style="font: 16px/1.5 Roboto, sans-serif; max-width: 32rem; margin: 2rem auto; padding: 0 1rem">
        <h1 style="font-size: 1.25rem">${isPaid ? 'Pagamento recebido' : 'Pagamento da assinatura'}</h1>
        <p>Plano ${plan}, R$ ${price.toFixed(2).replace('.', ',')} por mês</p>
        ${
          isPaid
            ? ''
            : html`<form method="post">
                <button style="font: inherit; padding: 0.75rem 1.5rem">Pagar com cartão</button>
              </form>`
        }
      </body>
    </html>`;
