import { HttpError } from '@/platform/http';
import { findMissing } from '@/platform/needs';

import { services } from '../serviceClient';
import { PROPOSAL, type RefiDTO } from './refi';

export type CreditasLoan = Extract<RefiDTO, { partner: 'CREDITAS' }>;

/** The data about the borrower, the vehicle and the loan that Creditas gets. Amounts are in reais. */
export type CreditasProposalData = {
  purpose: string;
  borrower: {
    fullName: string;
    cpf: string;
    /** dd/mm/yyyy */
    birthDate: string;
    email: string;
    cellphone: string;
    postalCode: string;
    monthlyIncome: number;
    professionalStatus: string;
    jobTitle: string;
    timeOfEmployment?: string;
    /** True if Creditas may send messages by WhatsApp. */
    optIns: { whatsApp: boolean };
  };
  collateral: {
    licensePlate: string;
    brand: string;
    modelVersion: string;
    modelYear: number;
    manufacturingYear: number;
    state: string;
    borrowerVehicleOwner: string;
    model?: string;
    fuelType?: string;
    accessoryPackage?: string;
    numberOfDoors?: number;
  };
  conditions: { installment: { term: number } };
  intendedCredit: { amount: number };
};

export type CreditasProposalInput = { data: CreditasProposalData; extraInfos: { vehicleId: number } };

export type CreditasDocumentType = 'PROOF_IDENTITY' | 'PROOF_RESIDENCE' | 'INCOME_STATEMENT';

export type CreditasDocument = {
  documentType: CreditasDocumentType;
  /** The file's content as base64. */
  file: string;
  /** The lender's id for the proposal. */
  externalId: string;
  fileName?: string;
};

const PROPOSALS = '/refi-service/v1/refi/creditas';

/** A document has up to 20 MB, and some connections are slow. */
const LONGEST_UPLOAD = 180_000;

export const creditasClient = {
  createMultiRefiCreditasProposal: async (input: CreditasProposalInput) => {
    const tracing = { useCase: 'REFI_LOAN_SUCCESS' } as const;
    const { data } = await services.post<CreditasLoan | { data: CreditasLoan }>(PROPOSALS, input, { tracing });
    // The answer is the proposal itself, or has it in `data`.
    const loan = findMissing(data, { data: PROPOSAL }) ? data : (data as { data: CreditasLoan }).data;
    if (!findMissing(loan, PROPOSAL)) return loan as CreditasLoan;
    throw new HttpError('Answer without the proposal', { method: 'POST', path: PROPOSALS });
  },

  sendDocumentsCreditas: async (document: CreditasDocument, signal?: AbortSignal) => {
    const tracing = { useCase: 'REFI_LOAN_PICK_DOCUMENTS' } as const;
    await services.post(`${PROPOSALS}/upload/documents`, document, { tracing, timeout: LONGEST_UPLOAD, signal });
  },
};
