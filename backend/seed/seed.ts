import { seedDebits } from './debits.ts';
import { seedVehicles, type VehicleSeed } from './vehicles.ts';

export type User = {
  id: string;
  phone: string;
  vehicleIds: number[];
  lastVehicleId?: number;
  completedOnboarding?: boolean;
  featureTags?: string[];
  [field: string]: unknown;
};

export type Database = {
  /** By phone. */
  users: Record<string, User>;
  /** The code last sent to each phone. */
  codes: Record<string, string>;
  vehicles: Record<string, VehicleSeed>;
  /** By plate. */
  debits: Record<string, object>;
  /** How the service answers to plates that it won't register. */
  refusedPlates: Record<string, { status: number; body: object }>;
  onboarding: object;
  appUpdate: object;
  remoteConfig: Record<string, unknown>;
};

export const seed = (): Database => ({
  users: {},
  codes: {},
  vehicles: Object.fromEntries(seedVehicles().map((vehicle) => [vehicle.id, vehicle])),
  debits: seedDebits(),
  refusedPlates: {
    BAH1A10: refusal(404, 'NOT_FOUND', 'Estado não atendido', 'Ainda não atendemos veículos da Bahia.'),
    LIM4F03: refusal(403, 'FORBIDDEN', 'Limite de consultas', 'Você chegou ao limite de consultas de placa por hoje.'),
  },
  onboarding: {
    valueProposition: [
      {
        title: 'O Tarvio resolve seus débitos',
        subtitle: 'Licenciamento, IPVA e multas em um só lugar, sem filas e em poucos cliques.',
      },
    ],
  },
  appUpdate: { action: '', text: '', newVersionAvailable: false },
  remoteConfig: {},
});

const refusal = (status: number, code: string, title: string, msg: string) => ({
  status,
  body: { error: { code, user_error: { title, msg } } },
});
