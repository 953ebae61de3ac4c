import { type Context, Hono } from 'hono';

import type { AvailableService } from '../src/api/services/vehicleServices.ts';
import type { Backend } from './backend.ts';
import { type OwnVehicle, ownVehicle } from './ownVehicle.ts';
import { FEES } from './seed/debits.ts';
import type { VehicleSeed } from './seed/vehicles.ts';
import { signedIn } from './signedIn.ts';

/** The states in which the app can issue a vehicle's document. */
const WITH_DOCUMENT = ['SP', 'PR', 'MG'];

export const canIssueDocument = ({ uf, blocks }: VehicleSeed) => blocks.length === 0 && WITH_DOCUMENT.includes(uf);

/** The services for a vehicle, with their fees in centavos. */
export const services = (backend: Backend) => {
  const answer = (context: Context<OwnVehicle>) => {
    const { uf, blocks, licensePlate } = context.var.vehicle;
    const hasDocument = canIssueDocument(context.var.vehicle);
    const isOnlyLicensed = blocks.length === 0 && !WITH_DOCUMENT.includes(uf);
    const fines = backend.db.debits[licensePlate]!.debits_groups.flatMap(({ debits }) => debits);
    return context.json([
      service('LICENCIAMENTO', hasDocument, 'Serviço Tarvio Licenciamento', FEES.licensing),
      service('LICENCIAMENTO_SEM_ECRLV', isOnlyLicensed, 'Serviço Tarvio Licenciamento', FEES.licensing),
      {
        ...service('ECRLV', hasDocument, 'CRLV Digital', 990),
        security: [{ type: 'BIOMETRIC', status: Boolean(backend.db.faceChecks[licensePlate]) }],
      },
      service(
        'RENAINF',
        fines.some(({ isRenainfError }) => isRenainfError),
        'Tarifa desbloqueio Renainf',
        FEES.renainf,
      ),
      service('DEBITOS', true, '', 0),
      service('CNH', true, '', 0),
    ]);
  };

  return new Hono<OwnVehicle>()
    .use('/:version/services/:id', signedIn(backend), ownVehicle(backend))
    .get('/v2/services/:id', answer)
    .get('/v3/services/:id', answer);
};

const service = (type: AvailableService['type'], isAvailable: boolean, label: string, value: number) => ({
  type,
  status: isAvailable ? 'AVAILABLE' : 'NOT AVAILABLE',
  fee: { label, value },
  security: [],
});
