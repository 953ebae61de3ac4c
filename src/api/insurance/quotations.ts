import { path } from '@/platform/http';
import { findMissing } from '@/platform/needs';

import { services } from '../serviceClient';
import type { InsurancePartner } from './insurance';

/** One way to pay a plan. Amounts are reais. */
export type InstallmentSuhai = Record<
  'number' | 'totalPrice' | 'interest' | 'interestPercentage' | 'iof' | 'value',
  number
>;

export type CoverageSuhai = { coverageCode: number; name?: string; installments: InstallmentSuhai[] };

type CoverageGroup = {
  title: string;
  subtitle?: string;
  /** Whether it has conditions to read. */
  enableConditionUse?: boolean;
  items?: { text: string; enable?: boolean }[];
};

/** What one insurer offers within a plan. */
export type Quotation = {
  /** The insurer, in spite of its name. */
  partnerIcon: InsurancePartner;
  protocol: string | number;
  quotation: CoverageSuhai;
  /** Reais. The service spells it so. */
  princePerMonth: number;
  cardDescription?: string;
  coverages?: CoverageGroup[];
};

/** A plan, with the insurers that have it. */
export type QuotationsResponse = { sectionTitle: string; sectionDescription?: string; quotations: Quotation[] };

/** A quotation that was picked, with what its plan is called. */
export type ChosenPlan = Quotation & Pick<QuotationsResponse, 'sectionTitle' | 'sectionDescription'>;

export type InsuredPerson = {
  name: string;
  cpf: string;
  /** dd/mm/yyyy in the app, dd-mm-yyyy on the wire. */
  birthDate: string;
  maritalStatus: number | null;
  gender: number | null;
};

type InsuredAddress = Partial<Record<'cep' | 'street' | 'number' | 'complement' | 'neighborhood' | 'city', string>> & {
  state?: string | null;
};

/** What insurers ask before they name a price. */
export type QuotationData = {
  user: InsuredPerson & { phone: string; email?: string; address?: InsuredAddress };
  mainDriver: InsuredPerson;
  vehicle: {
    vehicleId: number;
    brand?: string;
    /** The code in the price table, as `fipeCode` is. */
    model?: string | null;
    fipeCode: string | null;
    isNew: 'S' | 'N';
    manufactureYear: number;
    modelYear: number;
    /** The use that the vehicle is registered for, 1 to 23, and its kind, 1 to 3. */
    useDut: number;
    useType: number | null;
    /** 1 to 4, then 1 to 3. */
    QuizParkAtHomeQuestion: number;
    QuizParkAtWorkQuestion: number;
    QuizParkAtSchoolQuestion: number;
    QuizParkAtOtherWhenNotUsingQuestion: 'S' | 'N';
    cep: string | number;
  };
  /** Absent where there is none. */
  currentInsurance?: {
    insurer?: string;
    /** "0" for an insurer that isn't in the list. */
    insurerCode?: string | null;
    expireYear?: string | null;
    expireMonth?: string | null;
    /** 0 to 10. */
    bonusLevel?: number | null;
    policyCode?: string;
    CICode?: string;
  };
};

export type QuotationInput = { partners: InsurancePartner[]; data: QuotationData };

/** The quotation that a vehicle got last, with what it was asked by. */
export type FindQuotationOutput = {
  params: QuotationInput;
  quotation?: QuotationsResponse[];
  daysRemaining: number;
  minimumAmountPerMonth?: number;
  createdAt?: string;
};

/** What the insurer is sent when somebody buys. */
export type SuhaiProposalRequest = {
  protocol: Quotation['protocol'];
  partner: InsurancePartner;
  user: QuotationData['user'] & { whatsapp: string };
  payment: {
    paymentMethod: 'CARTAO' | 'BOLETO';
    installments: number;
    coverageCode: number;
    /** With a card alone. Its number and its code are encrypted; the rest is as it was typed. */
    creditCardPayment?: Record<'fullName' | 'cardNumber' | 'cvv' | 'dueDate' | 'flag', string>;
  };
  vehicle: { vehicleId: number };
  currentInsurance?: Pick<NonNullable<QuotationData['currentInsurance']>, 'policyCode' | 'insurerCode' | 'CICode'>;
};

/** A use that the vehicle can be registered for. "Outras" among its tags marks the rarer ones. */
export type VehicleUsage = { label: string; value: number; useType: number | null; tags?: string[] };

const SERVICE = '/vehicle-insurance-service/v1';

/** Without these an offer can't be shown, or not be bought. */
const OFFER = {
  partnerIcon: 'string',
  princePerMonth: 'number',
  quotation: { installments: [{ number: 'number', value: 'number', totalPrice: 'number' }] },
} as const;

/** The plans with an offer that the app can sell. An insurer without any stands among them with a message alone. */
const withOffers = (plans: QuotationsResponse[] = []) =>
  plans
    .map((plan) => ({
      ...plan,
      sectionTitle: plan?.sectionTitle ?? '',
      quotations: (plan?.quotations ?? []).filter(
        (offer) => !findMissing(offer, OFFER) && offer.quotation.installments.length > 0,
      ),
    }))
    .filter(({ quotations }) => quotations.length > 0);

export const quotationClient = {
  /** The plans that the insurers have; none is a failure. */
  postQuotationsMultiInsurance: async (input: QuotationInput) => {
    const options = { tracing: false, needs: [] } as const;
    const plans = withOffers((await services.post<QuotationsResponse[]>(`${SERVICE}/quotation`, input, options)).data);
    if (plans.length === 0) throw new Error('Nenhuma seguradora tem oferta');
    return plans;
  },

  getQuotationMultiInsurance: async (vehicleId: number) => {
    const address = `${SERVICE}${path`/quotation?vehicleId=${vehicleId}`}`;
    const needs = {
      params: { data: { user: { cpf: 'string' }, vehicle: { vehicleId: 'number' } } },
      'quotation?': [],
      daysRemaining: 'number',
    } as const;
    // The way to the questions waits for it, which do without.
    const options = { tracing: false, needs, timeout: 10_000 } as const;
    const { data } = await services.get<FindQuotationOutput>(address, options);
    return { ...data, quotation: withOffers(data.quotation) };
  },

  getInsuranceQuizVehicleUsageList: async (type: string, vehicleId: number) => {
    const address = `${SERVICE}${path`/quotation/vehicle-usage-list?type=${type}&vehicleId=${vehicleId}`}`;
    const needs = [{ label: 'string', value: 'number' }] as const;
    return (await services.get<VehicleUsage[]>(address, { tracing: false, needs })).data;
  },

  /** Answers with the proposal's document, as base64. */
  createProposalSuhai: async (proposal: SuhaiProposalRequest) => {
    const tracing = { useCase: 'MULTI_INSURANCE_CREATE_PROPOSAL_SUHAI' } as const;
    const options = { tracing, needs: { pdf: 'string' } } as const;
    return (await services.post<{ pdf: string }>(`${SERVICE}/suhai/proposal`, proposal, options)).data;
  },
};
