import { httpStatus, path } from '@/platform/http';
import { findMissing } from '@/platform/needs';
import { hasScheme } from '@/platform/openAddress';

import { services } from '../serviceClient';

/** The person who asks for a price. CPF and postal code are sent with their punctuation. */
export type JustosUserInfo = Record<'cep' | 'cpf' | 'email' | 'name' | 'phone', string>;

/** A possible version of the vehicle in the FIPE table. */
export type JustosFipeVehicle = { brand: string; model: string; fuel: string; year: number; fipeCode: string };

/** Justos's own token for one request for a price. All later requests include it. */
type WithToken = { token: string };

export type JustosVehicleRequest = WithToken & {
  user: { phone: string; cpf: string };
  vehicle: JustosFipeVehicle & { plate: string; vehicleId: number };
};

export type JustosQuestions = {
  isArmored?: boolean;
  isAppDriver?: boolean;
  hasInsurance?: boolean;
  driverUnder24?: boolean;
  /** The bonus class from 1 to 10. Missing if there is none. */
  bonusScore?: number | null;
};

export type JustosAnswerRequest = WithToken & { vehicle: { plate: string }; questions: JustosQuestions };

export type JustosCoverage = 'assistance24' | 'theft' | 'fire' | 'collision' | 'corporalDamage' | 'materialDamage';

/** Amounts are in reais. */
export type JustosPlan = {
  title: string;
  subtitle?: string;
  coveragesItems?: string[];
  price: number;
  deductible?: number;
  /** The coverage of the plan. The app sends it back unchanged. */
  coveragesSelected: Partial<Record<JustosCoverage, unknown>>;
};

export type JustosQuotation = {
  quoteId: string | number;
  createdAt?: string;
  /** The percentage of the vehicle's FIPE price that is paid if the vehicle is lost. */
  fipePricePercentageCovered: number;
  plans: JustosPlan[];
};

export type JustosValidationStatus = { validated: boolean; quotation?: JustosQuotation };

export type JustosProposalRequest = WithToken &
  Pick<JustosQuotation, 'quoteId'> &
  Pick<JustosPlan, 'coveragesSelected' | 'price'>;

export type JustosProposalReply = { paymentUrl: string; vehiclePolicyId: string | number };

/** `justosUrl` is the insured person's next page at Justos. */
export type JustosPaymentStatus = { paid: boolean; justosUrl?: string };

/** True if a quotation has all data to show and buy it. */
export const isWholeQuotation = (quotation?: Partial<JustosQuotation> | null): quotation is JustosQuotation =>
  quotation?.quoteId !== undefined &&
  !findMissing(quotation, {
    fipePricePercentageCovered: 'number',
    plans: [{ title: 'string', price: 'number', coveragesSelected: {} }],
  });

/** With these statuses, Justos refuses. Other failures may be temporary. */
const REFUSALS = [400, 403, 404, 409, 410, 422];

export const isRefusal = (error: unknown) => REFUSALS.includes(httpStatus(error) ?? 0);

const SERVICE = '/vehicle-insurance-service/v1/justos';

const STATUS = {
  validated: 'boolean',
  'quotation?': { fipePricePercentageCovered: 'number?', 'plans?': [{ price: 'number?', deductible: 'number?' }] },
} as const;

const tracing = false;

/** A person waits for each answer and can ask again. The app also asks again by itself. */
const POLL = { tracing, timeout: 20_000 } as const;

export const justosClient = {
  createUserTokenQuotation: async (user: JustosUserInfo) =>
    (await services.post<WithToken>(`${SERVICE}/user`, user, { tracing, needs: { token: 'string' } })).data,

  getJustosFipeByPlate: async (plate: string, token: string) => {
    const needs = {
      vehicles: [{ brand: 'string', model: 'string', fuel: 'string', year: 'number', fipeCode: 'string' }],
    } as const;
    const address = `${SERVICE}${path`/fipe?plate=${plate}&token=${token}`}`;
    return (await services.get<{ vehicles: JustosFipeVehicle[] }>(address, { tracing, needs })).data;
  },

  sendJustosVehicle: async (vehicle: JustosVehicleRequest) => {
    await services.post(`${SERVICE}/vehicle`, vehicle, { tracing });
  },

  sendJustosAnswerQuestion: async (answers: JustosAnswerRequest) => {
    await services.post(`${SERVICE}/answer`, answers, { tracing });
  },

  getJustosQuotation: async (plate: string, token: string) => {
    const address = `${SERVICE}${path`/validation/status?token=${token}&plate=${plate}`}`;
    const { data } = await services.get<JustosValidationStatus>(address, { ...POLL, needs: STATUS });
    if (data.validated && !isWholeQuotation(data.quotation)) throw new Error('Cotação incompleta da Justos');
    return data;
  },

  createJustosProposal: async (proposal: JustosProposalRequest) => {
    const needs = { paymentUrl: 'string' } as const;
    const { data } = await services.post<JustosProposalReply>(`${SERVICE}/proposal`, proposal, { tracing, needs });
    if (data.vehiclePolicyId === undefined) throw new Error('Proposta sem apólice da Justos');
    if (!hasScheme(data.paymentUrl, ['https:'])) throw new Error('Pagamento da Justos sem página segura');
    return data;
  },

  getJustosProposal: async (vehiclePolicyId: JustosProposalReply['vehiclePolicyId'], token: string) => {
    const address = `${SERVICE}${path`/proposal/payment?token=${token}&vehiclePolicyId=${vehiclePolicyId}`}`;
    return (await services.get<JustosPaymentStatus>(address, { ...POLL, needs: { paid: 'boolean' } })).data;
  },
};
