import { Hono } from 'hono';

import type { Backend } from './backend.ts';
import { type SignedIn, signedIn } from './signedIn.ts';

/** The assistance plans of vehicles. One without a plan has an empty record. */
export const assistance = (backend: Backend) =>
  new Hono<SignedIn>()
    .use('/vehicle-assist-service/*', signedIn(backend))
    .get('/vehicle-assist-service/v1/vehicle-assist-control', (context) => {
      const vehicleId = context.req.query('vehicleId') ?? '';
      if (!context.var.user.vehicleIds.includes(Number(vehicleId))) {
        return context.json({ error: { code: 'NOT_FOUND' } }, 404);
      }
      return context.json(backend.db.assistance[vehicleId] ?? {});
    });
