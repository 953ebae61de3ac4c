import { getZodiosFeatureFlagInsurance } from '@/config/remoteSwitches';
import { path } from '@/platform/http';
import { toBase64 } from '@/utils/base64';
import { dateTimeFormatter } from '@/utils/dates';

import { services } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';
import type { JustosQuotation } from './justos';

export type InsurancePartner = 'SUHAI' | 'SUHAICAR' | 'SUHAITRUCK' | 'JUSTOS' | 'PIER' | '123SEGUROS';

/** What is insured: texts and questions hang on it. */
export type InsuranceVehicleType = 'MOTO' | 'CARRO' | 'CAMINHAO';

/** What the insurer still wants before it accepts. */
export type SuhaiPendency =
  | 'SUHAI_VISTORIA'
  | 'SUHAI_VISTORIA_MAIS_FOTOS'
  | 'SUHAI_VISTORIA_EM_ANDAMENTO'
  | 'SUHAI_VISTORIA_RECUSADA'
  | 'SUHAI_VISTORIA_CANCELADA'
  /** A tracker is to be scheduled. */
  | 'SUHAI_RASTREADOR_AGENDAMENTO'
  /** It is scheduled. */
  | 'SUHAI_RASTREADOR'
  | 'SUHAI_RASTREADOR_REAGENDAMENTO'
  | 'SUHAI_RASTREADOR_CANCELADA'
  /** Refused, but with other terms that the person may take. */
  | 'SUHAI_RECUSA_REAVALIAVEL';

/** An order of vehicle insurance, as the insurance service keeps it. Amounts are reais. */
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
  /** The boleto's document, and its code. */
  paymentLink?: string;
  barcodeNumber?: string;
  /** Of the vehicle's price in the table. */
  percentageCoverage?: number;
  createdAt?: string;
  updatedAt?: string;
  paidAt?: string;
  paymentDueDate?: string;
  /** Until when the pendency has to be settled. */
  inspectionDueDate?: string;
  collateralInspectionLink?: string;
  pendency?: SuhaiPendency;
  trackerScheduleLink?: string;
  timeline?: { steps?: InsuranceTimelineStep[] };
  policy?: { link?: string; contacts?: PolicyContacts };
};

export type InsuranceTimelineStep = {
  /** "INSPECTION", "PAYMENT" … */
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
  /** The last day to pay what keeps it suspended, as it is shown. */
  limitPaymentInCaseSuspension?: string;
};

/** One boleto of a policy. */
export type InsuranceInstallment = {
  id?: number;
  /** As it is shown. */
  dueDate: string;
  status?: 'Em aberto' | 'Atrasado' | 'Pago' | 'Cancelado';
  link?: string;
};

/** An order with what its card says of it. */
export type InsuranceOrder = Insurance & {
  adoptionCardInformation: { type: 'INFO' | 'SUCCESS' | 'ERROR'; text: string; bottomRightText?: string };
};

/** What each insurer says of a vehicle. */
export type InsuranceEligibility = {
  partners?: Partial<Record<string, InsurerEligibility | null>>;
  /** What the person said that the vehicle is, where nobody else knew. */
  statedType?: InsuranceVehicleType;
};

type InsurerEligibility = {
  eligible?: boolean;
  visible?: boolean;
  /** A word on the offer. `icon` is one of the icon set. */
  alertCard?: { icon?: string; title?: string; text: string };
};

/** What Justos has offered for a vehicle, the best plan first, with the token that it is bought by. */
export type SavedJustosQuotation = JustosQuotation & { createdAt: string; token?: string };

export const insuranceClient = {
  /** The one that the person asked for last. */
  getQuotationJustos: async (phone: string, vehicleId: number) => {
    const address = path`/vehicle-insurance-service/v1/justos/quotation?phone=${phone}&vehicleId=${vehicleId}`;
    const tracing = { useCase: 'USE_QUOTATION_GET_QUOTATION_JUSTOS' } as const;
    const needs = { plans: [{ price: 'number' }], createdAt: 'string' } as const;
    return (await services.get<SavedJustosQuotation>(address, { tracing, needs })).data;
  },

  insuranceEligibility: async (phone: string, vehicleId: number) => {
    const address = path`/vehicle-insurance-service/v2/eligibility?phone=${phone}&vehicleId=${vehicleId}`;
    return (await services.get<InsuranceEligibility>(address, { needs: { partners: {} } })).data;
  },

  getInsurances: async (phone: string, tracing?: TracingOptions) => {
    const address = path`/vehicle-insurance-service/v2/insurance/phone/${phone}`;
    return (await services.get<Insurance[]>(address, { tracing, needs: [{ partner: 'string', status: 'string' }] }))
      .data;
  },

  /** Takes no other terms: the order is over. */
  refuseProposalSuhai: async (insuranceId: number) => {
    const address = path`/vehicle-insurance-service/v1/insurance/${insuranceId}/refuse`;
    await services.put(address, undefined, { tracing: { useCase: 'SUHAI_REFUSE_PROPOSAL' } });
  },

  getLastPolicy: async (vehicleId: number) => {
    const address = path`/vehicle-insurance-service/policy/v1/vehicleId/${vehicleId}/last`;
    return (await services.get<LastPolicy>(address, { ...asked(), needs: { status: 'string' } })).data;
  },

  getInstallments: async (insuranceId: number) => {
    const address = path`/vehicle-insurance-service/v1/installments/insurance/${insuranceId}`;
    const needs = [{ dueDate: 'string' }] as const;
    return (await services.get<InsuranceInstallment[]>(address, { ...asked(), needs })).data;
  },

  /** The conditions of the insurance or of its assistance: a PDF, as an address that holds it. */
  getConditions: async (kind: 'general' | 'assist') => {
    const address = path`/vehicle-insurance-service/v1/suhai/${kind}/conditions`;
    const { data } = await services.get<Uint8Array>(address, { tracing: false, responseType: 'bytes' });
    if (!isPdf(data)) throw new Error('As condições não vieram');
    return `data:application/pdf;base64,${toBase64(data)}`;
  },
};

/** It says so near its beginning. */
const isPdf = (bytes: Uint8Array) => String.fromCharCode(...bytes.subarray(0, 1024)).includes('%PDF-');

/** A remote switch has the service tell these calls from the rest. */
const asked = () => ({
  tracing: false as const,
  headers: getZodiosFeatureFlagInsurance() ? { 'x-tarvio-use-case': 'ZODIOS' } : undefined,
});

/** Whether Justos insures the vehicle by it: only what is paid counts. */
export const isWithJustos = ({ partner, status, paidAt }: Insurance) =>
  partner === 'JUSTOS' && (status === 'CONCLUIDO' || (Boolean(paidAt) && status !== 'NEGADO'));

export const paidTime = ({ paidAt, createdAt = '' }: Insurance) => new Date(paidAt ?? createdAt).getTime();

const AN_HOUR = 3_600_000;
const TWO_DAYS = 48;

/** For how many hours more Justos waits for the inspection, without which the insurance ends. */
export const hoursToInspection = (insurance: Insurance) =>
  // A phone's clock may be behind.
  Math.min(TWO_DAYS, Math.round(TWO_DAYS - (Date.now() - paidTime(insurance)) / AN_HOUR));

/** Said of an insurance that isn't the current vehicle's. */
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
  // A card pays by itself.
  const day = paymentMethod === 'CARTAO' ? '-' : dateTimeFormatter(paymentDueDate ?? '', 'dd/MM/yyyy');
  return { type: 'INFO', text: 'Aguardando pagamento', bottomRightText: day === '-' ? '' : `Pague até ${day}` };
};

const inspectionText = ({ timeline, inspectionDueDate, collateralInspectionLink }: Insurance) =>
  timeline?.steps?.find(({ finished }) => !finished)?.description ||
  (inspectionDueDate && collateralInspectionLink ? 'Envio de fotos pendente' : 'Gerando link para envio de fotos');
