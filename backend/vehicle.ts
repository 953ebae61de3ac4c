import { Hono } from 'hono';

import type { Backend } from './backend.ts';
import { type SignedIn, signedIn } from './signedIn.ts';

/** Vehicles and their restrictions, each only for who registered it. */
export const vehicle = (backend: Backend) =>
  new Hono<SignedIn>()
    .use('/get-vehicle/*', signedIn(backend))
    .use('/v2/vehicle/*', signedIn(backend))
    .get('/get-vehicle/id/:id', (context) => {
      const found = ownVehicle(backend, context.var.user.vehicleIds, context.req.param('id'));
      if (!found) return context.json({ error: { code: 'NOT_FOUND' } }, 404);
      const { blocks, ...data } = found;
      return context.json({ data });
    })
    .get('/v2/vehicle/id/:id/restrictions', (context) => {
      const found = ownVehicle(backend, context.var.user.vehicleIds, context.req.param('id'));
      if (!found) return context.json({ error: { code: 'NOT_FOUND' } }, 404);
      return context.json({ data: { blocks: found.blocks } });
    });

const ownVehicle = (backend: Backend, vehicleIds: number[], id: string) =>
  vehicleIds.includes(Number(id)) ? backend.db.vehicles[id] : undefined;
