import { getZodiosFeatureFlagInsurance } from '@/config/remoteSwitches';
import { path } from '@/platform/http';
import { toBase64 } from '@/utils/base64';
import { dateTimeFormatter } from '@/utils/dates';

import { fetchEligibility } from '../eligibility';
import { services } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';
import type { JustosQuotation } from './justos';

export type InsurancePartner = 'SUHAI' | 'SUHAICAR' | 'SUHAITRUCK' | 'JUSTOS' | 'PIER' | '123SEGUROS';

/** The type of the insured vehicle. Texts and questions depend on it. */
export type InsuranceVehicleType = 'MOTO' | 'CARRO' | 'CAMINHAO';

/** The next step that the insurer needs before it accepts. */
export type SuhaiPendency =
  | 'SUHAI_VISTORIA'
  | 'SUHAI_VISTORIA_MAIS_FOTOS'
  | 'SUHAI_VISTORIA_EM_ANDAMENTO'
  | 'SUHAI_VISTORIA_RECUSADA'
  | 'SUHAI_VISTORIA_CANCELADA'
  /** The person has to book a date for the tracker. */
  | 'SUHAI_RASTREADOR_AGENDAMENTO'
  /** The date is booked. */
  | 'SUHAI_RASTREADOR'
  | 'SUHAI_RASTREADOR_REAGENDAMENTO'
  | 'SUHAI_RASTREADOR_CANCELADA'
  /** Refused, but the person may accept other terms. */
  | 'SUHAI_RECUSA_REAVALIAVEL';

/** A vehicle insurance order from the insurance service. Amounts are in reais. */
export type Insurance = {
  id?: number;
  partner: InsurancePartner;
  status: 'NOVO' | 'EM_ANDAMENTO' | 'VISTORIA' | 'PAGAMENTO' | 'CONCLUIDO' | 'NEGADO';
  vehicleId?: number;
  userEmail?: string;
  planName?: string;
  installments?: number;
  installmentsValue?: number;
  paymentMethod?: 'CARTAO' | 'BOLETO';
  /** The boleto's document and its code. */
  paymentLink?: string;
  barcodeNumber?: string;
  /** The percentage of the vehicle's price in the FIPE table. */
  percentageCoverage?: number;
  createdAt?: string;
  updatedAt?: string;
  paidAt?: string;
  paymentDueDate?: string;
  /** The last day for the open step. */
  inspectionDueDate?: string;
  collateralInspectionLink?: string;
  pendency?: SuhaiPendency;
  trackerScheduleLink?: string;
  timeline?: { steps?: InsuranceTimelineStep[] };
  policy?: { link?: string; contacts?: PolicyContacts };
};

export type InsuranceTimelineStep = {
  /** For example "INSPECTION" or "PAYMENT". */
  name: string;
  description?: string;
  started?: boolean;
  finished?: boolean;
  error?: boolean;
  errorMessage?: string;
};

type PolicyContacts = Partial<
  Record<'robberyAndTheftChannel' | 'assistanceChannel' | 'accidentChannel' | 'ombudsmanChannel', string>
>;

/** The last policy of a vehicle. */
export type LastPolicy = {
  id: number;
  status: 'CANCELADA' | 'EXPIRADA' | 'SUSPENSA' | 'VIGENTE' | 'AGUARDANDO_PAGAMENTO';
  /** If the policy is suspended, the last day to pay. It is a text, ready to be shown. */
  limitPaymentInCaseSuspension?: string;
};

/** One boleto of a policy. */
export type InsuranceInstallment = {
  id?: number;
  /** A text, ready to be shown. */
  dueDate: string;
  status?: 'Em aberto' | 'Atrasado' | 'Pago' | 'Cancelado';
  link?: string;
};

/** An order with the texts for its card. */
export type InsuranceOrder = Insurance & {
  adoptionCardInformation: { type: 'INFO' | 'SUCCESS' | 'ERROR'; text: string; bottomRightText?: string };
};

/** Each insurer's answer about a vehicle. */
export type InsuranceEligibility = {
  partners?: Partial<Record<string, InsurerEligibility | null>>;
  /** The vehicle's type that the person has chosen, if no service knew it. */
  statedType?: InsuranceVehicleType;
};

type InsurerEligibility = {
  eligible?: boolean;
  visible?: boolean;
  /** A message about the offer. `icon` is a name from the icon set. */
  alertCard?: { icon?: string; title?: string; text: string };
};

/** Justos's offers for a vehicle, the best plan first. The token is needed to buy one. */
export type SavedJustosQuotation = JustosQuotation & { createdAt: string; token?: string };

const INSURANCE = { partner: 'string', status: 'string', id: 'number?', vehicleId: 'number?' } as const;

export const insuranceClient = {
  /** The person's last quotation. */
  getQuotationJustos: async (phone: string, vehicleId: number) => {
    const address = path`/vehicle-insurance-service/v1/justos/quotation?phone=${phone}&vehicleId=${vehicleId}`;
    const tracing = { useCase: 'USE_QUOTATION_GET_QUOTATION_JUSTOS' } as const;
    const needs = {
      plans: [{ price: 'number', deductible: 'number?' }],
      fipePricePercentageCovered: 'number?',
      createdAt: 'string',
    } as const;
    return (await services.get<SavedJustosQuotation | null>(address, { tracing, needs, none: null, notFound: null }))
      .data;
  },

  insuranceEligibility: (phone: string, vehicleId: number) =>
    fetchEligibility<InsuranceEligibility>(
      path`/vehicle-insurance-service/v2/eligibility?phone=${phone}&vehicleId=${vehicleId}`,
    ),

  /** `mayHaveOne`: the person has sent a proposal. Then an empty answer doesn't prove that there is none. */
  getInsurances: async (phone: string, tracing?: TracingOptions, mayHaveOne = false) => {
    const address = path`/vehicle-insurance-service/v2/insurance/phone/${phone}`;
    const none = mayHaveOne ? undefined : [];
    return (await services.get<Insurance[]>(address, { tracing, needs: [INSURANCE], none, notFound: [] })).data;
  },

  /** Refuses the other terms. The order ends. */
  refuseProposalSuhai: async (insuranceId: number) => {
    const address = path`/vehicle-insurance-service/v1/insurance/${insuranceId}/refuse`;
    await services.put(address, undefined, { tracing: { useCase: 'SUHAI_REFUSE_PROPOSAL' } });
  },

  getLastPolicy: async (vehicleId: number) => {
    const address = path`/vehicle-insurance-service/policy/v1/vehicleId/${vehicleId}/last`;
    return (
      await services.get<LastPolicy | null>(address, {
        ...asked(),
        needs: { status: 'string' },
        none: null,
        notFound: null,
      })
    ).data;
  },

  getInstallments: async (insuranceId: number) => {
    const address = path`/vehicle-insurance-service/v1/installments/insurance/${insuranceId}`;
    const needs = [{ dueDate: 'string' }] as const;
    return (await services.get<InsuranceInstallment[]>(address, { ...asked(), needs, none: [] })).data;
  },

  /** The conditions of the insurance or of its assistance. They are a PDF in a data address. */
  getConditions: async (kind: 'general' | 'assist') => {
    const address = path`/vehicle-insurance-service/v1/suhai/${kind}/conditions`;
    const { data } = await services.get<Uint8Array>(address, { tracing: false, responseType: 'bytes' });
    if (!isPdf(data)) throw new Error('As condições não vieram');
    return `data:application/pdf;base64,${toBase64(data)}`;
  },
};

/** A PDF has this text near its beginning. */
const isPdf = (bytes: Uint8Array) => String.fromCharCode(...bytes.subarray(0, 1024)).includes('%PDF-');

/** If a remote setting is on, a header marks these requests for the service. */
const asked = () => ({
  tracing: false as const,
  headers: getZodiosFeatureFlagInsurance() ? { 'x-tarvio-use-case': 'ZODIOS' } : undefined,
});

/** True if the vehicle is insured by Justos with this order. Only paid orders count. */
export const isWithJustos = ({ partner, status, paidAt }: Insurance) =>
  partner === 'JUSTOS' && (status === 'CONCLUIDO' || (Boolean(paidAt) && status !== 'NEGADO'));

export const paidTime = ({ paidAt, createdAt = '' }: Insurance) => new Date(paidAt ?? createdAt).getTime();

const AN_HOUR = 3_600_000;
const TWO_DAYS = 48;

/** The hours that are left for the Justos inspection. Without it, the insurance ends. */
export const hoursToInspection = (insurance: Insurance, now: number) =>
  // The clock may be a little late.
  Math.min(TWO_DAYS, Math.round(TWO_DAYS - (now - paidTime(insurance)) / AN_HOUR));

/** A note for an insurance that belongs to another vehicle. */
export const otherVehicleNote = ({ vehicleId }: Insurance, currentId: number) =>
  vehicleId && currentId && vehicleId !== currentId ? 'De outro veículo' : undefined;

export const withCardInformation = (insurance: Insurance): InsuranceOrder => ({
  ...insurance,
  adoptionCardInformation: cardInformation(insurance),
});

const cardInformation = (insurance: Insurance): InsuranceOrder['adoptionCardInformation'] => {
  const { status, paymentMethod, paymentDueDate } = insurance;
  if (status === 'VISTORIA') return { type: 'INFO', text: inspectionText(insurance) };
  if (status === 'CONCLUIDO') return { type: 'SUCCESS', text: 'Ativo' };
  if (status === 'NEGADO') return { type: 'ERROR', text: 'Pedido cancelado' };
  if (status !== 'PAGAMENTO') return { type: 'INFO', text: 'Em andamento' };
  // A card is charged automatically.
  const day = paymentMethod === 'CARTAO' ? '-' : dateTimeFormatter(paymentDueDate ?? '', 'dd/MM/yyyy');
  return { type: 'INFO', text: 'Aguardando pagamento', bottomRightText: day === '-' ? '' : `Pague até ${day}` };
};

const inspectionText = ({ timeline, inspectionDueDate, collateralInspectionLink }: Insurance) =>
  timeline?.steps?.find(({ finished }) => !finished)?.description ||
  (inspectionDueDate && collateralInspectionLink ? 'Envio de fotos pendente' : 'Gerando link para envio de fotos');
