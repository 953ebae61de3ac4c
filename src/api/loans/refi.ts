import { path } from '@/platform/http';

import { services } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';

/** A loan secured by the vehicle, with one of three lenders. Amounts are reais. */
export type RefiDTO = {
  partner: 'CREDITAS' | 'BV' | 'SIM';
  /** "PENDENTE", "CREDITO_APROVADO", "EXPIRADO" … */
  status: string;
  approvedAmount?: number;
  /** The person is to be told of the approval over the whole screen. */
  shouldShowFullDialog?: boolean;
  createdAt?: string;
  updatedAt?: string;
  /** Of Creditas only. */
  timeline?: { steps?: RefiStep[] };
};

export type RefiStep = {
  name: string;
  description?: string;
  error?: boolean;
  startedAt?: string;
  finishedAt?: string;
};

type LenderEligibility = { eligible?: boolean; visible?: boolean; ctaTexts?: { fipeCard?: string } };

export type RefiEligibility = {
  isCustomer?: boolean;
  /** The lenders that would take the vehicle. Only who is also visible is offered. */
  partners?: Partial<Record<RefiDTO['partner'], LenderEligibility | null>>;
};

const PROPOSAL = { partner: 'string', status: 'string' } as const;

export const refiClient = {
  fetchRefiEligibility: async (phone: string, vehicleId: number) => {
    const address = path`/refi-service/v2/credit/available?user_phone=${phone}&vehicle_id=${vehicleId}`;
    return (await services.get<RefiEligibility>(address, { needs: {} })).data;
  },

  getProposalByPhone: async (phone: string, tracing?: TracingOptions) =>
    (await services.get<RefiDTO>(path`/refi-service/v1/refi/phone/${phone}`, { tracing, needs: PROPOSAL })).data,

  getExpiredProposalByPhoneAndVehicleId: async (phone: string, vehicleId: number, tracing?: TracingOptions) => {
    const address = path`/refi-service/v1/refi/expired?phone=${phone}&vehicleId=${vehicleId}`;
    return (await services.get<RefiDTO>(address, { tracing, needs: PROPOSAL })).data;
  },
};
