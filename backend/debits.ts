/*
 * Tells which debits a vehicle has, and which payment methods each debit rules out. Requests by
 * plate pass the sign-in, the check of ownership and the check for an outage, in this order, as
 * each step needs the one before. The newer list may answer that the debits are still in process.
 * That answer starts a timer, whose end removes the waiting entry, so that a later request gets
 * the result.
 */
import { Hono } from 'hono';

import type { Debit } from '../src/api/debits/debits.ts';
import type { Backend } from './backend.ts';
import { type OwnVehicle, ownVehicle } from './ownVehicle.ts';
import { announce } from './push.ts';
import type { VehicleSeed } from './seed/vehicles.ts';
import { signedIn } from './signedIn.ts';

const DEBITS = '/car/license-plate/:plate/debits/group';

export const debits = (backend: Backend) =>
  new Hono<OwnVehicle>()
    .use('/:version/car/*', signedIn(backend))
    .use(`/:version${DEBITS}`, ownVehicle(backend), async (context, next) => {
      if (backend.db.outages[context.var.vehicle.licensePlate] === 'debits') return context.json(outOfOrder, 500);
      await next();
    })
    .get(`/v2${DEBITS}`, (context) => context.json(backend.db.debits[context.var.vehicle.licensePlate]))
    .get(`/v3${DEBITS}`, (context) => {
      const { licensePlate } = context.var.vehicle;
      // Only this version makes the app wait. The older one returns the debits at once, even while
      // an entry is waiting here.
      if (backend.db.lateDebits[licensePlate]) {
        compute(backend, context.var.vehicle);
        return context.json({ hasDebitsInProcess: true });
      }
      return context.json({ hasDebitsInProcess: false, result: backend.db.debits[licensePlate] });
    })
    .get('/v2/car/debits/:batchId/forbidden-payment-methods', (context) => {
      const batchId = Number(context.req.param('batchId'));
      // Searches only the person's own vehicles, so another person's batch is not found. Each of
      // these vehicles needs an entry among both the vehicles and the debits, or this line throws.
      const own = context.var.user.vehicleIds.map((id) => backend.db.debits[backend.db.vehicles[id]!.licensePlate]!);
      const batch = own.find(({ debit_batch_id }) => debit_batch_id === batchId);
      if (!batch) return context.json({ error: { code: 'NOT_FOUND' } }, 404);
      // Each debit of the batch gets an entry, and those without a restriction have an empty list.
      return context.json(batch.debits_groups.flatMap((group) => group.debits).map(forbiddenMethods));
    });

const outOfOrder = {
  error: {
    code: 'DETRAN_UNAVAILABLE',
    user_error: {
      title: 'Detran fora do ar',
      msg: 'O Detran não está respondendo. Tente de novo daqui a alguns minutos.',
    },
  },
};

export const forbiddenMethods = ({ id, debitType }: Debit) =>
  debitType === 'MULTA_RENAINF'
    ? {
        id: Number(id),
        forbiddenPaymentMethods: ['BOLETO', 'BOLETO_PARCELADO'],
        message: 'Multas Renainf só podem ser pagas com cartão de crédito ou Pix.',
      }
    : { id: Number(id), forbiddenPaymentMethods: [], message: '' };

/**
 * The debits are ready after their time. For some vehicles a push message says so. For the others the app must ask again.
 */
const compute = (backend: Backend, { id, licensePlate }: VehicleSeed) => {
  const late = backend.db.lateDebits[licensePlate]!;
  // The app asks repeatedly while it waits. Without this mark, each request would start another
  // timer.
  if (late.isComputing) return;
  late.isComputing = true;
  const finish = () => {
    // Does nothing if the entry was replaced or removed in the meantime, so an old timer can't end
    // a newer wait.
    if (backend.db.lateDebits[licensePlate] !== late) return;
    // Must come before the message, or an app that asks right after it could still hear that the
    // debits are in process.
    delete backend.db.lateDebits[licensePlate];
    if (late.isAnnounced) announce(backend, { topic: `vehicle-${id}-debits`, data: { ready: 'true' } });
  };
  // The delay is in seconds, so 5 becomes 5000 milliseconds. A timer without a reference doesn't
  // keep the process running.
  setTimeout(finish, late.seconds * 1000).unref();
};
