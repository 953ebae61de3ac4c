import { Hono } from 'hono';

import type { Backend } from './backend.ts';
import { type SignedIn, signedIn } from './signedIn.ts';

export const orders = (backend: Backend) =>
  new Hono<SignedIn>().use('/orders', signedIn(backend)).get('/orders', (context) => {
    const plates = context.var.user.vehicleIds.map((id) => backend.db.vehicles[id]!.licensePlate);
    return context.json(plates.flatMap((plate) => backend.db.orders[plate] ?? []));
  });
