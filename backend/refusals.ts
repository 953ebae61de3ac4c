import type { Backend } from './backend.ts';
import { withoutOwner } from './ownVehicle.ts';
import { refusals } from './seed/refusals.ts';
import type { VehicleSeed } from './seed/vehicles.ts';

/** Why the services refuse a plate as it was typed. The answer has the form that both look-ups and saves use. */
export const findRefusal = (backend: Backend, plate: string, { renavam, isStateMissing }: Given = {}) => {
  const refusal = backend.db.refusedPlates[plate];
  // Only the RENAVAM was missing, or the state. Few requests need the state.
  if (refusal?.status === 303 && renavam) return undefined;
  if (refusal?.status === 412 && !isStateMissing) return undefined;
  if (refusal) return refusal;
  const vehicles = Object.values(backend.db.vehicles);
  if (vehicles.some(({ licensePlate }) => licensePlate === plate)) return undefined;
  const converted = vehicles.find(({ licensePlate }) => licensePlate === toMercosul(plate));
  return converted ? { status: 410, body: plateConverted(converted) } : refusals.notFound;
};

type Given = { renavam?: string; isStateMissing?: boolean };

/** Newer plates have a letter in place of the second digit: ABC1323 is now ABC1D23. */
const toMercosul = (plate: string) => {
  const digit = Number(plate[4]);
  return Number.isNaN(digit) ? plate : plate.slice(0, 4) + 'ABCDEFGHIJ'[digit] + plate.slice(5);
};

const plateConverted = (vehicle: VehicleSeed) => ({
  error: { code: 'MERCOSUL' },
  data: {
    // The older calls read these names. The newer calls read `vehicle`.
    id: vehicle.id,
    placa: vehicle.licensePlate,
    renavam: vehicle.renavam,
    marca: vehicle.brand,
    modelo: vehicle.model,
    info_webza: { marca: vehicle.brand, modelo: vehicle.model },
    cor: vehicle.color,
    ano_fabricacao: vehicle.manufacturerYear,
    ano_modelo: vehicle.modelYear,
    ano_fab: vehicle.manufacturerYear,
    potencia: vehicle.power,
    combustivel: vehicle.fuel,
    uf: vehicle.uf,
    tipo: vehicle.tipo,
    vehicle: withoutOwner(vehicle),
  },
});
