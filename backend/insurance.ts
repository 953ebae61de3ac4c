/*
 * Answers which insurers offer a vehicle their insurance, and lists and changes the orders of the
 * signed-in person. The handlers behind signedIn read orders through insurancesOf, which first
 * moves seed orders into the person's list, so reading db.insurances directly could miss some. The
 * PDF route lies outside the path that signedIn covers. moveInsurance finds an order by its id
 * alone, so the refuse route checks the owner first.
 */
import { type Context, Hono } from 'hono';

import type { Backend } from './backend.ts';
import { pdfOf } from './pdf.ts';
import { type InsuranceSeed, installmentsOf, insurersOf, movedInsurance } from './seed/insurance.ts';
import type { User } from './seed/seed.ts';
import { type SignedIn, signedIn } from './signedIn.ts';

/** The insurance service: the insurers that accept a vehicle, and people's insurance orders. */
export const insurance = (backend: Backend) =>
  new Hono<SignedIn>()
    // The insurer's own host. Anybody who has the address sees the policy.
    .get('/insurer/policy/:id', (context) =>
      context.body(
        pdfOf('Apólice Suhai', [`Pedido ${context.req.param('id')}`, 'Seguro do veículo por 12 meses.']),
        200,
        {
          'Content-Type': 'application/pdf',
        },
      ),
    )
    .use('/vehicle-insurance-service/*', signedIn(backend))
    .get('/vehicle-insurance-service/v2/eligibility', (context) =>
      context.json({
        isCustomer: insurancesOf(backend, context.var.user).length > 0,
        partners: offersFor(backend, context.var.user, Number(context.req.query('vehicleId'))),
        tourGuideHomeEligibility: { enabled: false },
      }),
    )
    .get('/vehicle-insurance-service/v2/insurance/phone/:phone', (context) => {
      const { user } = context.var;
      const isOwn = context.req.param('phone') === user.phone;
      // lastPolicy is left out here, because the route for the last policy serves it. Another
      // person's phone gives an empty list and no error.
      return context.json(isOwn ? insurancesOf(backend, user).map(({ lastPolicy, ...order }) => order) : []);
    })
    .put('/vehicle-insurance-service/v1/insurance/:id/refuse', (context) => {
      const order = findOwn(backend, context);
      // An order that is missing or somebody else's has no pendency here, so it ends in 409 too.
      if (order?.pendency !== 'SUHAI_RECUSA_REAVALIAVEL')
        return context.json({ error: { code: 'NOT_REFUSABLE' } }, 409);
      moveInsurance(backend, context.req.param('id'), 'refuse');
      return context.json({});
    })
    .get('/vehicle-insurance-service/v1/installments/insurance/:id', (context) => {
      const order = findOwn(backend, context);
      return order ? context.json(installmentsOf(order)) : context.json({ error: { code: 'NOT_FOUND' } }, 404);
    })
    .get('/vehicle-insurance-service/policy/v1/vehicleId/:id/last', (context) => {
      const orders = insurancesOf(backend, context.var.user);
      const insured = orders.find((order) => order.lastPolicy && String(order.vehicleId) === context.req.param('id'));
      return insured ? context.json(insured.lastPolicy!) : context.json({ error: { code: 'NOT_FOUND' } }, 404);
    });

/** An insured vehicle gets no more offers. */
export const offersFor = (backend: Backend, user: User, vehicleId: number) => {
  const orders = insurancesOf(backend, user).filter((order) => order.vehicleId === vehicleId);
  // An order without a policy counts as well, unless its status is NEGADO, so an order in progress
  // is enough to stop the offers.
  const isInsured = orders.some(({ status, lastPolicy }) => status !== 'NEGADO' && !isOver(lastPolicy));
  return isInsured ? insurersOf() : (backend.db.insurers[vehicleId] ?? {});
};

const isOver = (policy: InsuranceSeed['lastPolicy']) => ['CANCELADA', 'EXPIRADA'].includes(policy?.status ?? '');

const findOwn = (backend: Backend, { req, var: { user } }: Context<SignedIn>) =>
  insurancesOf(backend, user).find((order) => String(order.id) === req.param('id'));

/** The person's own orders, the newest first. Those of the seed come with their vehicles. */
export const insurancesOf = ({ db }: Backend, { phone, vehicleIds }: User): InsuranceSeed[] => {
  // Deleting the example after the copy keeps a second call from adding the same order twice.
  for (const id of vehicleIds.filter((one) => db.insuranceExamples[one])) {
    (db.insurances[phone] ??= []).push({ ...db.insuranceExamples[id]!, vehicleId: id });
    delete db.insuranceExamples[id];
  }
  // This is the stored array, so changes to it last. Without orders it is a new array that db does
  // not hold, and whoever adds to it must store it, as payJustos does.
  return db.insurances[phone] ?? [];
};

/** Changes the state of an order. */
export const moveInsurance = (backend: Backend, id: string, move: string) => {
  // The id does not tell the owner, so the search goes person by person and brings in their seed
  // orders on the way.
  for (const user of Object.values(backend.db.users)) {
    const list = insurancesOf(backend, user);
    const place = list.findIndex((order) => String(order.id) === id);
    if (place >= 0) return (list[place] = movedInsurance(list[place]!, move));
  }
  return undefined;
};
