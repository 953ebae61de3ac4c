import type { MiddlewareHandler } from 'hono';

import type { Backend } from './backend.ts';
import type { VehicleSeed } from './seed/vehicles.ts';
import type { SignedIn } from './signedIn.ts';

export type OwnVehicle = { Variables: SignedIn['Variables'] & { vehicle: VehicleSeed } };

/** Allows a request about a vehicle, by its id or plate, only if the person has registered that vehicle. */
export const ownVehicle =
  (backend: Backend): MiddlewareHandler<OwnVehicle> =>
  async (context, next) => {
    const { id, plate } = context.req.param() as { id?: string; plate?: string };
    const vehicle = id ? backend.db.vehicles[id] : findByPlate(backend, plate);
    if (!vehicle || !context.var.user.vehicleIds.includes(vehicle.id)) {
      return context.json({ error: { code: 'NOT_FOUND' } }, 404);
    }
    context.set('vehicle', vehicle);
    await next();
  };

export const findByPlate = (backend: Backend, plate = '') =>
  Object.values(backend.db.vehicles).find(({ licensePlate }) => licensePlate === plate.toUpperCase());

/** The data that anybody may see by the plate: everything except the owner. */
export const withoutOwner = ({ ownerCpf, ...vehicle }: VehicleSeed) => vehicle;
