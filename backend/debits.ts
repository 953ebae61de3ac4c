import { Hono } from 'hono';

import type { Backend } from './backend.ts';
import { type SignedIn, signedIn } from './signedIn.ts';

export const debits = (backend: Backend) =>
  new Hono<SignedIn>()
    .use('/v2/car/*', signedIn(backend))
    .get('/v2/car/license-plate/:plate/debits/group', (context) => {
      const plate = context.req.param('plate').toUpperCase();
      const vehicle = Object.values(backend.db.vehicles).find(({ licensePlate }) => licensePlate === plate);
      if (!vehicle || !context.var.user.vehicleIds.includes(vehicle.id)) {
        return context.json({ error: { code: 'FORBIDDEN' } }, 403);
      }
      return context.json(backend.db.debits[plate] ?? {});
    });
