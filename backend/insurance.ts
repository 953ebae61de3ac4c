import { Hono } from 'hono';

import type { Backend } from './backend.ts';
import { type InsuranceSeed, insurersOf, movedInsurance } from './seed/insurance.ts';
import type { User } from './seed/seed.ts';
import { type SignedIn, signedIn } from './signedIn.ts';

/** The insurance service: who would insure a vehicle, and the orders that came of it. */
export const insurance = (backend: Backend) =>
  new Hono<SignedIn>()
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
      return context.json(isOwn ? insurancesOf(backend, user).map(({ lastPolicy, ...order }) => order) : []);
    });

/** Nobody insures a vehicle twice. */
const offersFor = (backend: Backend, user: User, vehicleId: number) => {
  const orders = insurancesOf(backend, user).filter((order) => order.vehicleId === vehicleId);
  const isInsured = orders.some(({ status }) => status !== 'NEGADO');
  return isInsured ? insurersOf() : (backend.db.insurers[vehicleId] ?? {});
};

/** Their own, the newest first; those of the seed come with their vehicles. */
export const insurancesOf = ({ db }: Backend, { phone, vehicleIds }: User): InsuranceSeed[] => {
  for (const id of vehicleIds.filter((one) => db.insuranceExamples[one])) {
    (db.insurances[phone] ??= []).push({ ...db.insuranceExamples[id]!, vehicleId: id });
    delete db.insuranceExamples[id];
  }
  return db.insurances[phone] ?? [];
};

/** Has something become of an order. */
export const moveInsurance = (backend: Backend, id: string, move: string) => {
  for (const user of Object.values(backend.db.users)) {
    const list = insurancesOf(backend, user);
    const place = list.findIndex((order) => String(order.id) === id);
    if (place >= 0) return (list[place] = movedInsurance(list[place]!, move));
  }
  return undefined;
};
