import { useFormContext } from 'react-hook-form';

import type { ProposalDetails, SimulationInput } from '@/api/loans/simulation';

/** What the person is asked for a proposal, as it goes out: a field that hangs on another is `null` once that has changed. */
export type SimProposalFormValues = {
  /** The quotation that was chosen, with all its figures. */
  proposalDetails: ProposalDetails;
  /** The answers that it was made from. */
  simulationPayload: SimulationInput;
  user: {
    name?: string;
    cpf?: string;
    phone?: string;
    email?: string;
    birthDate?: string;
    incomeAmount?: number;
    professionalType?: string;
    motherName: string;
    gender: string | null;
    maritalStatus: string | null;
    profession: string | null;
    equityValue: number;
    document: { number: string; dateIssue: string; federationUnitIssue: string | null; nameIssuingAgency: string };
    nationality?: string;
    birthState: string | null;
    birthCity: string | null;
    address: {
      zipcode: string;
      address: string;
      number: string;
      neighborhood: string;
      city: string;
      state: string | null;
      complement?: string;
    };
  };
  bank: { bank: string | null; agency: string; account: string; accountDigit: string };
};

export const useSimForm = () => useFormContext<SimProposalFormValues>();
