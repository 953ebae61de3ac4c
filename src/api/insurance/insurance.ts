import { path } from '@/platform/http';
import { dateTimeFormatter } from '@/utils/dates';
import { capitalize } from '@/utils/names';

import { services } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';

/** An order of vehicle insurance, as the insurance service keeps it. */
export type Insurance = {
  id?: number;
  partner: string;
  /** "VISTORIA", "PAGAMENTO", "CONCLUIDO" … */
  status: string;
  createdAt?: string;
  updatedAt?: string;
  paymentDueDate?: string;
  inspectionDueDate?: string;
  collateralInspectionLink?: string;
  pendency?: string;
  trackerScheduleLink?: string;
  timeline?: { steps?: { name: string; description?: string; finishedAt?: string; error?: boolean }[] };
};

/** An order with what its card says of it. */
export type InsuranceOrder = Insurance & {
  adoptionCardInformation: { type: 'INFO' | 'SUCCESS' | 'ERROR'; text: string; bottomRightText?: string };
};

/** What each insurer says of a vehicle. */
export type InsuranceEligibility = {
  partners?: Partial<Record<string, { eligible?: boolean; visible?: boolean } | null>>;
};

/** What an insurer would take for a vehicle, the best plan first. Prices are reais. */
export type JustosQuotation = { plans: { price: number }[]; createdAt: string; token?: string };

export const insuranceClient = {
  /** The one that the person asked for last. */
  getQuotationJustos: async (phone: string, vehicleId: number) => {
    const address = path`/vehicle-insurance-service/v1/justos/quotation?phone=${phone}&vehicleId=${vehicleId}`;
    const tracing = { useCase: 'USE_QUOTATION_GET_QUOTATION_JUSTOS' } as const;
    const needs = { plans: [{ price: 'number' }], createdAt: 'string' } as const;
    return (await services.get<JustosQuotation>(address, { tracing, needs })).data;
  },

  insuranceEligibility: async (phone: string, vehicleId: number) => {
    const address = path`/vehicle-insurance-service/v2/eligibility?phone=${phone}&vehicleId=${vehicleId}`;
    return (await services.get<InsuranceEligibility>(address, { needs: {} })).data;
  },

  getInsurances: async (phone: string, tracing?: TracingOptions) => {
    const address = path`/vehicle-insurance-service/v2/insurance/phone/${phone}`;
    return (await services.get<Insurance[]>(address, { tracing, needs: [{ partner: 'string', status: 'string' }] }))
      .data;
  },
};

export const withCardInformation = (insurance: Insurance): InsuranceOrder => ({
  ...insurance,
  adoptionCardInformation: cardInformation(insurance),
});

const cardInformation = (insurance: Insurance): InsuranceOrder['adoptionCardInformation'] => {
  const { status, paymentDueDate } = insurance;
  if (status === 'VISTORIA') return { type: 'INFO', text: inspectionText(insurance) };
  if (status === 'CONCLUIDO') return { type: 'SUCCESS', text: 'Ativo' };
  if (status === 'NEGADO') return { type: 'ERROR', text: 'Pedido cancelado' };
  if (status !== 'PAGAMENTO') return { type: 'INFO', text: capitalize(status) };
  const day = dateTimeFormatter(paymentDueDate ?? '', 'dd/MM/yyyy');
  return { type: 'INFO', text: 'Aguardando pagamento', bottomRightText: day === '-' ? '' : `Pague até ${day}` };
};

const inspectionText = ({ timeline, inspectionDueDate, collateralInspectionLink }: Insurance) =>
  timeline?.steps?.find(({ finishedAt }) => !finishedAt)?.description ||
  (inspectionDueDate && collateralInspectionLink ? 'Envio de fotos pendente' : 'Gerando link para envio de fotos');
