import { Hono } from 'hono';

import type { Backend } from './backend.ts';
import type { User } from './seed/seed.ts';
import { type SignedIn, signedIn } from './signedIn.ts';

export const user = (backend: Backend) => {
  /** The data about the user that the app may have. */
  const toRecord = ({ id, vehicleIds, ...record }: User) => ({
    ...record,
    searchedPlates: vehicleIds.map((vehicleId) => backend.db.vehicles[vehicleId]!.licensePlate),
  });

  return new Hono<SignedIn>()
    .use('/user', signedIn(backend))
    .use('/user-with-car', signedIn(backend))
    .use('/user-without-debits', signedIn(backend))
    .use('/verify-user', signedIn(backend))
    .use('/v2/user', signedIn(backend))
    .use('/v1/user-activity', signedIn(backend))
    .get('/user-with-car', (context) => context.json({ data: toRecord(context.var.user) }))
    .get('/user-without-debits', (context) => context.json({ data: toRecord(context.var.user) }))
    .delete('/user', (context) => {
      delete backend.db.users[context.var.user.phone];
      return context.json({});
    })
    .post('/verify-user', (context) => context.json({ user: toRecord(context.var.user) }))
    .post('/v2/user', async (context) => {
      const { id, phone, vehicleIds, lastVehicleId, ...fields } = await context.req.json<Partial<User>>();
      Object.assign(context.var.user, fields);
      return context.json({ userData: toRecord(context.var.user) });
    })
    .post('/v1/user-activity', async (context) => {
      backend.db.activities[context.var.user.id] = await context.req.json<object>();
      return context.json({});
    });
};
