import { type Context, Hono } from 'hono';

import type { Backend } from './backend.ts';
import { type SignedIn, signedIn } from './signedIn.ts';

export const plate = (backend: Backend) => {
  const save = async (context: Context<SignedIn>) => {
    const body = await context.req.json<{ plate?: string }>();
    const wanted = (body.plate ?? '').toUpperCase();
    const refusal = backend.db.refusedPlates[wanted];
    if (refusal) return context.json(refusal.body, refusal.status as 404);
    const vehicle = Object.values(backend.db.vehicles).find(({ licensePlate }) => licensePlate === wanted);
    if (!vehicle) return context.json(unknownPlate, 404);
    const { user } = context.var;
    user.vehicleIds = [...new Set([...user.vehicleIds, vehicle.id])];
    Object.assign(user, { lastVehicleId: vehicle.id, lastPlate: wanted, withoutCar: false });
    return context.json({});
  };

  return new Hono<SignedIn>()
    .use('/v2/save-plate', signedIn(backend))
    .use('/v2/onboarding/save-plate', signedIn(backend))
    .post('/v2/save-plate', save)
    .post('/v2/onboarding/save-plate', save);
};

const unknownPlate = {
  error: {
    code: 'NOT_FOUND',
    user_error: {
      title: 'Veículo não encontrado',
      msg: 'Não encontramos um veículo com esta placa. Confira e tente de novo.',
    },
  },
};
