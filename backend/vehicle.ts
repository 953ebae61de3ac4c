import { Hono } from 'hono';

import type { Backend } from './backend.ts';
import { type OwnVehicle, ownVehicle } from './ownVehicle.ts';
import { debitsResponse } from './seed/debits.ts';
import { signedIn } from './signedIn.ts';
import { situationOf } from './situation.ts';

/** The services' data about a vehicle, for the person who has registered it. */
export const vehicle = (backend: Backend) => {
  const owner = [signedIn(backend), ownVehicle(backend)] as const;
  return new Hono<OwnVehicle>()
    .use('/get-vehicle/id/:id', ...owner)
    .use('/v2/vehicle/id/:id/restrictions', ...owner)
    .use('/:version/vehicle/:id/situation/*', ...owner)
    .use('/vehicle-service-v2/v3/vehicle/check/owner/id/:id', ...owner)
    .get('/get-vehicle/id/:id', (context) => {
      const { blocks, ...data } = context.var.vehicle;
      if (backend.db.outages[data.licensePlate] === 'vehicle') return context.json({}, 500);
      return context.json({ data });
    })
    .get('/v2/vehicle/id/:id/restrictions', (context) => context.json({ data: { blocks: context.var.vehicle.blocks } }))
    .get('/v3/vehicle/:id/situation', (context) => {
      const { blocks, licensePlate } = context.var.vehicle;
      return context.json(situationOf(blocks.length > 0, backend.db.debits[licensePlate]!));
    })
    .get('/v2/vehicle/:id/situation/renainf', (context) =>
      context.json({ existsRenainf: findNewRenainf(backend, context.var.vehicle.licensePlate) }),
    )
    .get('/vehicle-service-v2/v3/vehicle/check/owner/id/:id', (context) => {
      const { id, ownerCpf } = context.var.vehicle;
      return context.json({ id, group: 'Sem autenticação', ownerDocument: ownerCpf });
    });
};

/** Looks into the national register. New fines from there join the debits, which then are a new batch. */
const findNewRenainf = ({ db }: Backend, plate: string) => {
  const found = db.newRenainf[plate];
  if (!found) return false;
  const { debit_batch_id, debits_groups, last_license_paid_year } = db.debits[plate]!;
  const debits = [...debits_groups.flatMap((group) => group.debits), ...found];
  db.debits[plate] = debitsResponse(debit_batch_id + 1000, debits, last_license_paid_year);
  delete db.newRenainf[plate];
  return true;
};
