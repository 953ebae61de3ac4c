import { Hono } from 'hono';

import type { Backend } from './backend.ts';
import { type SignedIn, signedIn } from './signedIn.ts';

/** What the lenders and insurers know of a person: nothing, until something is put there. */
export const partners = (backend: Backend) =>
  new Hono<SignedIn>()
    .use('/refi-service/*', signedIn(backend))
    .use('/vehicle-insurance-service/*', signedIn(backend))
    .get('/refi-service/v2/credit/available', (context) =>
      context.json({
        isCustomer: context.var.user.phone in backend.db.loans,
        partners: backend.db.lenders[context.req.query('vehicle_id') ?? ''] ?? {},
      }),
    )
    .get('/refi-service/v1/refi/phone/:phone', (context) => {
      const { phone } = context.var.user;
      const loan = context.req.param('phone') === phone && backend.db.loans[phone];
      return loan ? context.json(loan) : context.json({ error: { code: 'NOT_FOUND' } }, 404);
    })
    .get('/refi-service/v1/refi/expired', (context) => {
      const { phone } = context.var.user;
      const loan = context.req.query('phone') === phone && backend.db.expiredLoans[phone];
      return loan ? context.json(loan) : context.json({ error: { code: 'NOT_FOUND' } }, 404);
    })
    .get('/vehicle-insurance-service/v2/eligibility', (context) =>
      context.json({ partners: backend.db.insurers[context.req.query('vehicleId') ?? ''] ?? {} }),
    )
    .get('/vehicle-insurance-service/v1/justos/quotation', (context) => {
      const quotation = backend.db.quotations[context.req.query('vehicleId') ?? ''];
      return quotation ? context.json(quotation) : context.json({ error: { code: 'NOT_FOUND' } }, 404);
    })
    .get('/vehicle-insurance-service/v2/insurance/phone/:phone', (context) => {
      const { phone } = context.var.user;
      return context.json((context.req.param('phone') === phone && backend.db.insurances[phone]) || []);
    });
