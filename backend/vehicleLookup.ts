import { type Context, Hono } from 'hono';

import type { Backend } from './backend.ts';
import { findByPlate, withoutOwner } from './ownVehicle.ts';
import { announce } from './push.ts';
import { findRefusal } from './refusals.ts';
import { type SignedIn, signedIn } from './signedIn.ts';

const PLATE = '/vehicle/license-plate/:plate';

/** Looks up any vehicle by its plate, for anybody who is signed in. */
export const vehicleLookup = (backend: Backend) => {
  const refuse = (context: Context<SignedIn>, isStateMissing = false) => {
    const refusal = findRefusal(backend, context.req.param('plate')!.toUpperCase(), { isStateMissing });
    return refusal && context.json(refusal.body, refusal.status as 404);
  };
  const lookUp = (context: Context<SignedIn>) =>
    refuse(context) ?? context.json({ data: withoutOwner(findByPlate(backend, context.req.param('plate'))!) });

  const lookUpAsync = (context: Context<SignedIn>, isStateMissing = false) => {
    const refusal = refuse(context, isStateMissing);
    if (refusal) return refusal;
    const vehicle = withoutOwner(findByPlate(backend, context.req.param('plate'))!);
    const late = backend.db.lateLookups[vehicle.licensePlate];
    if (!late) return context.json({ status: 'SUCCESS', data: { vehicle } });
    if (late.seconds) {
      const topic = `vehicle-${vehicle.licensePlate}-data`;
      const data = { status: 'SUCCESS', data: JSON.stringify({ vehicle }) };
      setTimeout(() => announce(backend, { topic, data }), late.seconds * 1000).unref();
    }
    return context.json({ status: 'PROCESSING' });
  };

  return new Hono<SignedIn>()
    .use(`${PLATE}/*`, signedIn(backend))
    .use(`/:version${PLATE}/*`, signedIn(backend))
    .get(`/v2${PLATE}`, (context) => lookUp(context))
    .get(`/v2${PLATE}/limited`, (context) => lookUp(context))
    .get(`/v3${PLATE}/lite`, (context) => lookUpAsync(context))
    .get(`/v4${PLATE}/lite`, (context) => lookUpAsync(context, !context.req.query('requestedUf')))
    .get(`${PLATE}/renavam/:renavam/cpf-cnpj/:document`, (context) => {
      const { plate, document } = context.req.param();
      const vehicle = findByPlate(backend, plate);
      const isUnknown = vehicle && backend.db.refusedPlates[vehicle.licensePlate]?.status === 303;
      // With these papers, the services know the vehicle and its owner from now on. Other vehicles already have an owner.
      if (isUnknown || vehicle?.hasDocumentInconsistency) {
        Object.assign(vehicle, { ownerCpf: document, hasDocumentInconsistency: false });
        if (isUnknown) delete backend.db.refusedPlates[vehicle.licensePlate];
      }
      return lookUp(context);
    });
};
