import { path } from '@/platform/http';
import { findMissing, asNeeded } from '@/platform/needs';

import { services } from '../serviceClient';
import type { InsurancePartner } from './insurance';

/** One way to pay for a plan. Amounts are in reais. */
export type InstallmentSuhai = Record<
  'number' | 'totalPrice' | 'interest' | 'interestPercentage' | 'iof' | 'value',
  number
>;

export type CoverageSuhai = { coverageCode: number; name?: string; installments: InstallmentSuhai[] };

type CoverageGroup = {
  title: string;
  subtitle?: string;
  /** True if the person can read its conditions. */
  enableConditionUse?: boolean;
  items?: { text: string; enable?: boolean }[];
};

/** One insurer's offer for a plan. */
export type Quotation = {
  /** Despite its name, this is the insurer. */
  partnerIcon: InsurancePartner;
  protocol: string | number;
  quotation: CoverageSuhai;
  /** In reais. The name is misspelt in the service. */
  princePerMonth: number;
  cardDescription?: string;
  coverages?: CoverageGroup[];
};

/** A plan with the insurers that offer it. */
export type QuotationsResponse = { sectionTitle: string; sectionDescription?: string; quotations: Quotation[] };

/** The chosen quotation, with the title of its plan. */
export type ChosenPlan = Quotation & Pick<QuotationsResponse, 'sectionTitle' | 'sectionDescription'>;

export type InsuredPerson = {
  name: string;
  cpf: string;
  /** dd/mm/yyyy in the app, dd-mm-yyyy in requests. */
  birthDate: string;
  maritalStatus: number | null;
  gender: number | null;
};

type InsuredAddress = Partial<Record<'cep' | 'street' | 'number' | 'complement' | 'neighborhood' | 'city', string>> & {
  state?: string | null;
};

/** The data that insurers need to calculate a price. */
export type QuotationData = {
  user: InsuredPerson & { phone: string; email?: string; address?: InsuredAddress };
  mainDriver: InsuredPerson;
  vehicle: {
    vehicleId: number;
    brand?: string;
    /** A code from the FIPE table, like `fipeCode`. */
    model?: string | null;
    fipeCode: string | null;
    isNew: 'S' | 'N';
    manufactureYear: number;
    modelYear: number;
    /** The vehicle's registered use, from 1 to 23, and the type of that use, from 1 to 3. */
    useDut: number;
    useType: number | null;
    /** The first answer is from 1 to 4, the next two from 1 to 3. */
    QuizParkAtHomeQuestion: number;
    QuizParkAtWorkQuestion: number;
    QuizParkAtSchoolQuestion: number;
    QuizParkAtOtherWhenNotUsingQuestion: 'S' | 'N';
    cep: string | number;
  };
  /** Missing if the vehicle has no insurance. */
  currentInsurance?: {
    insurer?: string;
    /** "0" if the insurer isn't in the list. */
    insurerCode?: string | null;
    expireYear?: string | null;
    expireMonth?: string | null;
    /** From 0 to 10. */
    bonusLevel?: number | null;
    policyCode?: string;
    CICode?: string;
  };
};

export type QuotationInput = { partners: InsurancePartner[]; data: QuotationData };

/** A vehicle's last quotation, with the data of its request. */
export type FindQuotationOutput = {
  params: QuotationInput;
  quotation?: QuotationsResponse[];
  daysRemaining: number;
  minimumAmountPerMonth?: number;
  createdAt?: string;
};

/** The data for the insurer when the person buys. */
export type SuhaiProposalRequest = {
  protocol: Quotation['protocol'];
  partner: InsurancePartner;
  user: QuotationData['user'] & { whatsapp: string };
  payment: {
    paymentMethod: 'CARTAO' | 'BOLETO';
    installments: number;
    coverageCode: number;
    /** Only for a card. Its number and its security code are encrypted. The other values are as typed. */
    creditCardPayment?: Record<'fullName' | 'cardNumber' | 'cvv' | 'dueDate' | 'flag', string>;
  };
  vehicle: { vehicleId: number };
  currentInsurance?: Pick<NonNullable<QuotationData['currentInsurance']>, 'policyCode' | 'insurerCode' | 'CICode'>;
};

/** A possible registered use of the vehicle. The tag "Outras" marks the rare ones. */
export type VehicleUsage = { label: string; value: number; useType: number | null; tags?: string[] };

const SERVICE = '/vehicle-insurance-service/v1';

/** Without these fields, an offer can't be shown or bought. */
const OFFER = {
  partnerIcon: 'string',
  princePerMonth: 'number',
  quotation: { coverageCode: 'number?', installments: [{ number: 'number', value: 'number', totalPrice: 'number' }] },
} as const;

/** The plans with offers that the app can sell. If an insurer has no offer, its entry has only a message and is removed. */
const withOffers = (plans: QuotationsResponse[] = []) =>
  plans
    .map((plan) => ({
      ...plan,
      sectionTitle: plan?.sectionTitle ?? '',
      quotations: (plan?.quotations ?? []).filter(
        (offer) => !findMissing(asNeeded(offer, OFFER), OFFER) && offer.quotation.installments.length > 0,
      ),
    }))
    .filter(({ quotations }) => quotations.length > 0);

export const quotationClient = {
  /** The insurers' plans. If there are none, it fails. */
  postQuotationsMultiInsurance: async (input: QuotationInput) => {
    const address = `${SERVICE}/quotation`;
    const { data } = await services.post<QuotationsResponse[]>(address, input, { tracing: false, needs: [], none: [] });
    const plans = withOffers(data);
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
    // The questions open only after this answer. They also work without it, so the wait is short.
    const options = { tracing: false, needs, none: null, notFound: null, timeout: 10_000 } as const;
    const { data } = await services.get<FindQuotationOutput | null>(address, options);
    return data && { ...data, quotation: withOffers(data.quotation) };
  },

  getInsuranceQuizVehicleUsageList: async (type: string, vehicleId: number) => {
    const address = `${SERVICE}${path`/quotation/vehicle-usage-list?type=${type}&vehicleId=${vehicleId}`}`;
    const needs = [{ label: 'string', value: 'number' }] as const;
    return (await services.get<VehicleUsage[]>(address, { tracing: false, needs })).data;
  },

  /** Returns the proposal's document as base64. */
  createProposalSuhai: async (proposal: SuhaiProposalRequest) => {
    const tracing = { useCase: 'MULTI_INSURANCE_CREATE_PROPOSAL_SUHAI' } as const;
    const options = { tracing, needs: { pdf: 'string' } } as const;
    return (await services.post<{ pdf: string }>(`${SERVICE}/suhai/proposal`, proposal, options)).data;
  },
};
