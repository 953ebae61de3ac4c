import { Hono } from 'hono';

import type { Partner } from '../src/api/loans/refi.ts';
import type { SimulationEntity, SimulationInput, SimulationOutput } from '../src/api/loans/simulation.ts';
import { findMissing } from '../src/platform/needs.ts';
import type { Backend } from './backend.ts';
import { findByPlate } from './ownVehicle.ts';
import { creditasBrands, creditasModels } from './seed/loanLists.ts';
import { offersOf } from './seed/offers.ts';
import type { User } from './seed/seed.ts';
import { type SignedIn, signedIn } from './signedIn.ts';

/** Loan simulations with all lenders at once. The last one of each person and vehicle is kept. */
export const simulation = (backend: Backend) => {
  /** The requested lenders that accept the vehicle. */
  const takersOf = (vehicleId: number, asked: Partner[] = []) =>
    asked.filter((partner) => {
      const lender = backend.db.lenders[vehicleId]?.[partner];
      return lender?.eligible && lender.visible;
    });

  const largestLoan = ({ vehicle: { vehicleId, fipeCode } }: SimulationInput) => {
    const { versions = [] } = backend.db.fipe[backend.db.vehicles[vehicleId]!.licensePlate] ?? {};
    const { price = LARGEST_LOAN } = versions.find(({ value }) => value === fipeCode) ?? versions[0] ?? {};
    return Math.min(Math.round(price * 1.2), LARGEST_LOAN);
  };

  const simulate = (id: number, user: User, payload: SimulationInput): SimulationEntity | undefined => {
    const { vehicleId } = payload.vehicle;
    const former = simulationOf(backend, user, vehicleId);
    const maxLoanAmount = largestLoan(payload);
    const loanAmount = Math.min(payload.intendedCredit ?? maxLoanAmount, maxLoanAmount);
    const offers: SimulationOutput['offers'] = {};
    for (const partner of payload.partner) {
      for (const offer of offersOf(partner, loanAmount, payload.user.monthlyIncome)) {
        const { loanTerm } = offer;
        (offers[loanTerm] ??= []).push({ partner, loanTerm, offer });
      }
    }
    const terms = Object.keys(offers).map(Number);
    if (terms.length === 0) return undefined;
    const all = Object.values(offers).flat();
    const partnersAvailable = payload.partner.filter((name) => all.some(({ partner }) => partner === name));
    const initialTab = terms.includes(USUAL_TERM) ? USUAL_TERM : terms.at(-1);
    const now = new Date().toISOString();
    const made: SimulationEntity = {
      id,
      userId: user.id,
      userPhone: user.phone,
      cpf: payload.user.cpf,
      vehicleId,
      simulationPayload: payload,
      simulationResponse: { simulationId: id, loanAmount, maxLoanAmount, offers, partnersAvailable, initialTab },
      simulationError: [],
      createdAt: former?.createdAt ?? now,
      updatedAt: now,
    };
    backend.db.simulations = [made, ...backend.db.simulations.filter((one) => one !== former)];
    return made;
  };

  return new Hono<SignedIn>()
    .use('/refi-service/*', signedIn(backend))
    .get('/refi-service/v1/simulation/validate-email/:email', (context) =>
      context.json({ isValid: !context.req.param('email').endsWith('@invalido.com') }),
    )
    .get('/refi-service/v1/molicar', (context) => {
      const fipeCode = context.req.query('fipeCode');
      for (const [plate, { versions }] of Object.entries(backend.db.fipe)) {
        const version = versions.find(({ value }) => value === fipeCode);
        const vehicle = version && findByPlate(backend, plate);
        if (vehicle) {
          const names = [`${version.label} Manual`, `${version.label} Automático`];
          return context.json({ brand: vehicle.brand, versions: names.map((label) => ({ label, value: label })) });
        }
      }
      return context.json({ name: 'NotFound' }, 404);
    })
    .get('/refi-service/v1/refi/creditas/brands', (context) => context.json(creditasBrands()))
    .get('/refi-service/v1/refi/creditas/models', (context) =>
      context.json(creditasModels(context.req.query('brand') ?? '')),
    )
    .get('/refi-service/v3/simulation', (context) => {
      const stored = simulationOf(backend, context.var.user, Number(context.req.query('vehicleId')));
      return stored ? context.json(stored) : context.json({ error: { code: 'NOT_FOUND' } }, 404);
    })
    .post('/refi-service/v4/simulation', async (context) => {
      const input = await context.req.json<SimulationInput>();
      const missing = findMissing(input, ANSWERS);
      if (missing) return context.json({ name: 'BadRequest', missing }, 400);
      const { vehicleId } = input.vehicle;
      if (!context.var.user.vehicleIds.includes(vehicleId)) return context.json({ name: 'NotFound' }, 404);
      const partner = takersOf(vehicleId, input.partner);
      if (partner.length === 0) return context.json({ name: 'NoPartners' }, 400);
      const made = simulate(Date.now(), context.var.user, { ...input, partner });
      return made ? context.json(made, 201) : context.json(REFUSED, 400);
    })
    .put('/refi-service/v4/simulation/:id', async (context) => {
      const { vehicleId, intendedCredit, partner } = await context.req.json<Recalculation>();
      const { user } = context.var;
      const stored = simulationOf(backend, user, vehicleId);
      if (!stored || String(stored.id) !== context.req.param('id')) return context.json({ name: 'NotFound' }, 404);
      const takers = takersOf(vehicleId, partner);
      if (takers.length === 0) return context.json({ name: 'NoPartners' }, 400);
      const payload = { ...stored.simulationPayload, intendedCredit, partner: takers };
      const made = simulate(stored.id!, user, payload);
      return made ? context.json(made) : context.json(REFUSED, 400);
    });
};

/** The person's last simulation with one of their vehicles. Simulations of a former owner don't count. */
export const simulationOf = ({ db }: Backend, { id, vehicleIds }: User, vehicleId: number) =>
  db.simulations.find((one) => one.userId === id && one.vehicleId === vehicleId && vehicleIds.includes(vehicleId));

type Recalculation = { vehicleId: number; intendedCredit?: number; partner: Partner[] };

const REFUSED = { name: 'RejectForAllPartners' };
const LARGEST_LOAN = 150_000;
const USUAL_TERM = 36;

/** The answers that lenders need before they make an offer. */
const ANSWERS = {
  user: {
    name: 'string',
    cpf: 'string',
    phone: 'string',
    email: 'string',
    dateOfBirth: 'string',
    monthlyIncome: 'number',
    professionalStatus: 'string',
    zipcode: 'string',
    addressInfo: { city: 'string', state: 'string' },
  },
  vehicle: {
    vehicleId: 'number',
    plate: 'string',
    brand: 'string',
    version: 'string',
    state: 'string',
    modelYear: 'number',
    owner: 'string',
  },
  reason: 'string',
  intendedCredit: 'number',
  partner: ['string'],
} as const;
