import { Hono } from 'hono';

import type { Order } from '../src/api/orders/order.ts';
import type { Backend } from './backend.ts';
import { assistPlans, movedPlan, paidPlan, planMoves } from './seed/assistance.ts';
import { type SignedIn, signedIn } from './signedIn.ts';

/** The assistance plans: those for sale, and those of vehicles. A vehicle without a plan has an empty record. */
export const assistance = (backend: Backend) =>
  new Hono<SignedIn>()
    .use('/vehicle-assist-service/*', signedIn(backend))
    .get('/vehicle-assist-service/v1/vehicle-assist-control', (context) => {
      const vehicleId = context.req.query('vehicleId') ?? '';
      if (!context.var.user.vehicleIds.includes(Number(vehicleId))) {
        return context.json({ error: { code: 'NOT_FOUND' } }, 404);
      }
      return context.json(backend.db.assistance[vehicleId] ?? {});
    })
    .get('/vehicle-assist-service/available-plans', (context) =>
      context.json(assistPlans.filter(({ level }) => level === context.req.query('planType'))),
    );

/** A paid order of assistance gives its vehicle the plan. */
export const givePlan = ({ db }: Backend, { main_service, vehicle_id, order_items }: Order) => {
  if (main_service !== 'ASSISTENCIA' || !vehicle_id) return;
  db.assistance[vehicle_id] = paidPlan(vehicle_id, order_items?.[0]?.price ?? 0, db.assistance[vehicle_id]);
};

/** Changes the state of the plan of the vehicle with that plate. */
export const movePlan = ({ db }: Backend, plate: string, move: string) => {
  const { id = 0 } = Object.values(db.vehicles).find(({ licensePlate }) => licensePlate === plate) ?? {};
  const plan = db.assistance[id];
  return plan && planMoves.includes(move) ? (db.assistance[id] = movedPlan(plan, move)) : undefined;
};
