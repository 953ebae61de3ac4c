import { type Context, Hono } from 'hono';

import type { Backend } from './backend.ts';
import { findByPlate } from './ownVehicle.ts';
import { findRefusal } from './refusals.ts';
import { type SignedIn, signedIn } from './signedIn.ts';

export const plate = (backend: Backend) => {
  const save = async (context: Context<SignedIn>) => {
    const { plate: typed = '', renavam } = await context.req.json<{ plate?: string; renavam?: string }>();
    const wanted = typed.toUpperCase();
    const refusal = findRefusal(backend, wanted, { renavam });
    if (refusal) return context.json(refusal.body, refusal.status as 404);
    const vehicle = findByPlate(backend, wanted)!;
    const { user } = context.var;
    user.vehicleIds = [...new Set([...user.vehicleIds, vehicle.id])];
    Object.assign(user, { lastVehicleId: vehicle.id, lastPlate: wanted, withoutCar: false });
    const { licensePlate, brand, model } = vehicle;
    const others = (user.lastSearchedVehicles ?? []).filter((one) => one.licensePlate !== licensePlate);
    user.lastSearchedVehicles = [...others, { licensePlate, brand, model }];
    // If a vehicle's debits take long, its owner's app is told not to wait for them.
    if (backend.db.lateDebits[wanted]) user.featureTags = [...new Set([...(user.featureTags ?? []), 'AsyncDebits'])];
    return context.json({});
  };

  return new Hono<SignedIn>()
    .use('/v2/save-plate', signedIn(backend))
    .use('/v2/onboarding/save-plate', signedIn(backend))
    .post('/v2/save-plate', save)
    .post('/v2/onboarding/save-plate', save);
};
