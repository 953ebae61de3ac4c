import { path } from '@/platform/http';

import { fetchEligibility } from '../eligibility';
import { services } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';
import { QUOTED } from './quotation';
import type { ProposalDetails } from './simulation';

/** The lenders. Wherever they differ, a table names each of them, so the compiler asks for a new one. */
export type Partner = RefiDTO['partner'];

type CreditasStatus =
  | 'NOVO'
  | 'PENDENTE'
  | 'CREDITO_APROVADO'
  | 'DOCUMENTOS_ENVIADOS'
  | 'EM_ANDAMENTO'
  | 'CONCLUIDO'
  | 'NEGADO'
  | 'EXPIRADO'
  | 'DROPOUT';

type BvStatus = Exclude<CreditasStatus, 'EXPIRADO' | 'DROPOUT'>;

type SimStatus =
  | 'NOVO'
  | 'CREDITO_APROVADO'
  | 'AUTENTICACAO'
  | 'DOCUMENTOS'
  | 'VISTORIA'
  | 'EM_ANDAMENTO'
  | 'ASSINATURA_CONTRATO'
  | 'PENDENCIAS'
  | 'CONCLUIDO'
  | 'NEGADO';

/**
 * A proposal for a loan secured by the vehicle. Each person has at most one, whichever the lender. Amounts are in reais.
 */
export type RefiDTO = {
  id?: number;
  /** The lender's id for the proposal. Uploads include it. */
  externalId?: string;
  userPhone?: string;
  cpf?: string;
  fullName?: string;
  birthDate?: string;
  cep?: string;
  vehicleId?: number;
  /** The amount that the person asked for. */
  amount?: number;
  installment?: number;
  approvedAmount?: number;
  approvedInstallment?: number;
  approvedInstallmentValue?: number;
  totalPayableAmount?: number;
  /** In percent. */
  monthlyPercentage?: number;
  willExpire?: string;
  createdAt?: string;
  updatedAt?: string;
} & (
  | {
      partner: 'CREDITAS';
      status: CreditasStatus;
      timeline?: { steps?: RefiStep[] };
      /** True if a full-screen page should tell the person about the approval. */
      shouldShowFullDialog?: boolean;
      /** The page where the person sends the vehicle's photos. */
      collateralInspectionLink?: string;
    }
  | { partner: 'BV'; status: BvStatus; proposalDetails?: Partial<ProposalDetails>; collateralInspectionLink?: string }
  | { partner: 'SIM'; status: SimStatus; timeline?: SimTimelineStep[] }
);

/** A step at Creditas. It is active from `startedAt` until it has finished or failed. */
export type RefiStep = {
  name: string;
  description?: string;
  error?: boolean;
  startedAt?: string;
  finishedAt?: string;
};

export type SimTimelineStep = {
  title: string;
  index: number;
  status: 'NOT_STARTED' | 'IN_PROGRESS' | 'DONE' | 'ERROR';
  helpLink?: { disclaimer?: { hasLink?: boolean; type?: string; message: string } };
  disclaimer?: string;
};

export type LoanOf<Lender extends Partner> = Extract<RefiDTO, { partner: Lender }>;

type LenderEligibility = {
  eligible?: boolean;
  visible?: boolean;
  /** The reason why the lender doesn't accept the vehicle. */
  reason?: string;
  ctaTexts?: {
    tarvioCardTip?: { text?: string; price?: string };
    tarvioCardAlert?: { title?: string; description?: string };
    fipeCard?: string;
  };
};

export type RefiEligibility = {
  isCustomer?: boolean;
  /** The lenders' answers about the vehicle. The app offers only lenders that are also visible. */
  partners?: Partial<Record<Partner, LenderEligibility | null>>;
};

/** The lenders for a simulation. They accept the vehicle and are visible. */
export const lendersOf = (eligibility?: RefiEligibility | null) =>
  Object.entries(eligibility?.partners ?? {})
    .filter(([, lender]) => lender?.eligible && lender.visible)
    .map(([name]) => name as Partner);

export const PROPOSAL = {
  partner: 'string',
  status: 'string',
  id: 'number?',
  vehicleId: 'number?',
  amount: 'number?',
  installment: 'number?',
  approvedAmount: 'number?',
  approvedInstallment: 'number?',
  approvedInstallmentValue: 'number?',
  totalPayableAmount: 'number?',
  monthlyPercentage: 'number?',
  userPhone: 'string?',
  'proposalDetails?': QUOTED,
} as const;

export const refiClient = {
  fetchRefiEligibility: (phone: string, vehicleId: number) =>
    fetchEligibility<RefiEligibility>(
      path`/refi-service/v2/credit/available?user_phone=${phone}&vehicle_id=${vehicleId}`,
    ),

  /** `mayHaveOne`: the person has sent a proposal. Then an empty answer doesn't prove that there is none. */
  getProposalByPhone: async (phone: string, tracing?: TracingOptions, mayHaveOne = false) =>
    (
      await services.get<RefiDTO | null>(path`/refi-service/v1/refi/phone/${phone}`, {
        tracing,
        needs: PROPOSAL,
        none: mayHaveOne ? undefined : null,
        notFound: null,
      })
    ).data,

  getExpiredProposalByPhoneAndVehicleId: async (phone: string, vehicleId: number, tracing?: TracingOptions) => {
    const address = path`/refi-service/v1/refi/expired?phone=${phone}&vehicleId=${vehicleId}`;
    return (await services.get<RefiDTO | null>(address, { tracing, needs: PROPOSAL, none: null, notFound: null })).data;
  },
};
