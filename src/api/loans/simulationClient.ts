import { HttpError, path } from '@/platform/http';
import { findMissing, asNeeded } from '@/platform/needs';
import type { DropdownItem } from '@/utils/dropdownItem';

import { withLabels } from '../options';
import { services } from '../serviceClient';
import { QUOTED } from './quotation';
import type { Partner } from './refi';
import type { SimulationEntity, SimulationInput } from './simulation';

export type MolicarVehicle = { brand: string; versions: DropdownItem[] };

/** Simulations of a loan from all lenders at once. */
export const multiRefiClient = {
  /** The stored simulation for a vehicle. */
  fetchSimulations: async (vehicleId: number) =>
    withOffers(
      await services.get<SimulationEntity | null>(path`/refi-service/v3/simulation?vehicleId=${vehicleId}`, STORED),
    ),

  createMultiRefiSimulation: async (input: SimulationInput) =>
    withOffers(await services.post<SimulationEntity>('/refi-service/v4/simulation', input, CHECKED)),

  /** The same answers with another amount. */
  mutateRefiSimulationById: async (input: Recalculation) =>
    withOffers(
      await services.put<SimulationEntity>(path`/refi-service/v4/simulation/${input.simulationId}`, input, CHECKED),
    ),

  /** Checks whether the address can get e-mails. */
  validateEmail: async (email: string) =>
    (
      await services.get<{ isValid: boolean }>(path`/refi-service/v1/simulation/validate-email/${email}`, {
        tracing: false,
        needs: { isValid: 'boolean' },
      })
    ).data,

  fetchCreditasModels: async ({ year, brand, ourModel }: { year: number; brand: string; ourModel: string }) =>
    (
      await services.get<{ models: CreditasModel[] }>(
        path`/refi-service/v1/refi/creditas/models?year=${year}&brand=${brand}&ourModel=${ourModel}`,
        { needs: { models: [{ model: 'string?', modelVersion: 'string?' }] } },
      )
    ).data.models.filter((row) => !findMissing(row, { model: 'string', modelVersion: 'string' })),

  /** The versions of a model, found by its code in the FIPE table. */
  fetchMolicarVehicle: async (modelYear: number, fipeCode: string) => {
    const address = path`/refi-service/v1/molicar?fipeCode=${fipeCode}&modelYear=${modelYear}`;
    const needs = { brand: 'string', versions: [{ value: 'string?' }] } as const;
    const { data } = await services.get<MolicarVehicle>(address, { tracing: false, needs });
    return { ...data, versions: withLabels(data.versions) };
  },
};

/** Creditas's data about a brand: one row for each version with its fuel and accessories. */
export type CreditasModel = {
  model: string;
  modelVersion: string;
  fuelType: string;
  accessoryPackage: string;
  numberOfDoors?: number;
};

export type Recalculation = {
  simulationId: number;
  vehicleId: number;
  /** In reais. */
  intendedCredit?: number;
  partner: Partner[];
};

/** The data for a proposal to any lender. */
const simulationPayload = {
  user: {
    name: 'string',
    cpf: 'string',
    phone: 'string',
    email: 'string',
    dateOfBirth: 'string',
    monthlyIncome: 'number',
    professionalStatus: 'string',
    zipcode: 'string',
  },
  vehicle: {
    vehicleId: 'number',
    brand: 'string',
    version: 'string',
    state: 'string',
    modelYear: 'number',
    owner: 'string',
  },
  reason: 'string',
  intendedCredit: 'number?',
} as const;
const result = {
  simulationId: 'number',
  loanAmount: 'number?',
  maxLoanAmount: 'number',
  offers: {},
  partnersAvailable: [],
} as const;

const CHECKED = { tracing: false, needs: { simulationPayload, simulationResponse: result } } as const;
/** A stored simulation may have no result. */
const STORED = {
  tracing: false,
  needs: { id: 'number', simulationPayload, 'simulationResponse?': result },
  none: null,
  notFound: null,
} as const;

const OFFERS = [
  {
    partner: 'string',
    offer: {
      loanTerm: 'number',
      loanAmount: 'number',
      installmentAmount: 'number',
      monthlyInterestRate: 'number',
      'proposalDetails?': QUOTED,
    },
  },
];

/** Each term has its own list. The request's own check can't describe that. */
const withOffers = <Simulation extends SimulationEntity | null>({ data }: { data: Simulation }) => {
  const lists = Object.values(data?.simulationResponse?.offers ?? {});
  if (!lists.some((offers) => findMissing(asNeeded(offers, OFFERS), OFFERS))) return data;
  throw new HttpError('Simulation with an offer that lacks its terms', {
    method: 'GET',
    path: '/refi-service/simulation',
  });
};
