import { QUOTED } from '@/api/loans/quotation';
import type { RefiDTO } from '@/api/loans/refi';
import type { LoanOffer, ProposalDetails } from '@/api/loans/simulation';
import { withLabels } from '@/api/options';
import { services } from '@/api/serviceClient';
import { path } from '@/platform/http';
import type { DropdownItem } from '@/utils/dropdownItem';

import type { BvFormValues } from './bvForm';
import { PARTNER } from './lists';

export type BvLoan = Extract<RefiDTO, { partner: 'BV' }>;

export type BvSimulationRequest = Required<Pick<BvFormValues, 'credit' | 'vehicle'>> & {
  user: Pick<BvFormValues['user'], 'cpf' | 'phone'>;
};

export type BvQuotation = LoanOffer & { proposalDetails: ProposalDetails };

/** A model with its types. */
type BvModel = { model: DropdownItem; type: DropdownItem[] };

export type BvDocumentType = 'CRLV' | 'RG_CPF';

export type BvDocument = {
  documentType: BvDocumentType;
  /** In base64. */
  file: string;
  fileType: string;
  refiId: number;
  status: string;
};

/** Enough time for a file of 20 MB on a slow connection. */
const LONGEST_UPLOAD = 300_000;

export const bvClient = {
  /** Whether BV lends to this person. "No" is an answer here, not a failure. */
  fetchBvEligibilityByCpf: async (cpf: string) =>
    (
      await services.get<{ isEligible: boolean }>(PARTNER + path`/cpf/eligibilty?cpf=${cpf}`, {
        tracing: false,
        needs: { isEligible: 'boolean' },
      })
    ).data.isEligible,

  fetchBvVehicleModels: async (address: string) =>
    (
      await services.get<{ modelsAndTypes: BvModel[] }>(address, {
        tracing: false,
        needs: { modelsAndTypes: [{ model: {}, type: [] }] },
      })
    ).data.modelsAndTypes
      .flatMap(({ model, type }) =>
        withLabels([model]).map((labelled) => ({ model: labelled, type: withLabels(type) })),
      )
      // Nobody could go on with a model that has no type.
      .filter(({ type }) => type.length > 0),

  createCreditSimulation: async (request: BvSimulationRequest) =>
    (
      await services.post<{ simulations: BvQuotation[] }>(`${PARTNER}/simulation`, request, {
        tracing: false,
        needs: { simulations: [QUOTATION] },
      })
    ).data.simulations,

  sendBvProposal: async (proposal: BvFormValues) => {
    await services.post(`${PARTNER}/proposal`, proposal, { tracing: false });
    return {};
  },

  /** For an offer from the simulation with all lenders. */
  createBVRefiProposal: async (proposal: BvFormValues) =>
    (await services.post<object>('/refi-service/v1/refi/bv', proposal, { tracing: false, needs: {} })).data,

  uploadDocumentsBv: async (document: BvDocument, signal?: AbortSignal) => {
    await services.post(`${PARTNER}/upload/documents`, document, { tracing: false, timeout: LONGEST_UPLOAD, signal });
  },
};

const QUOTATION = {
  loanTerm: 'number',
  loanAmount: 'number',
  installmentAmount: 'number',
  monthlyInterestRate: 'number',
  proposalDetails: QUOTED,
} as const;
