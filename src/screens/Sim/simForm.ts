import { useFormContext } from 'react-hook-form';

import type { ProposalDetails, SimulationInput } from '@/api/loans/simulation';
import type { Filled } from '@/utils/filled';

import type { SimProposal } from './simClient';

/** What the person is asked for a proposal. A field that hangs on another is `null` once that has changed. */
export type SimProposalFormValues = {
  /** The quotation that was chosen, with all its figures. */
  proposalDetails: ProposalDetails;
  /** The answers that it was made from. */
  simulationPayload: SimulationInput;
  user: {
    motherName: string;
    gender: string | null;
    maritalStatus: string | null;
    profession: string | null;
    equityValue: number;
    document: { number: string; dateIssue: string; federationUnitIssue: string | null; nameIssuingAgency: string };
    birthState: string | null;
    birthCity: string | null;
    address: {
      zipcode: string;
      address: string;
      number: string;
      neighborhood: string;
      city: string;
      state: string | null;
    };
  };
  bank: { bank: string | null; agency: string; account: string; accountDigit: string };
};

export const useSimForm = () => useFormContext<SimProposalFormValues>();

const BRAZILIAN = '23';

/** What goes out: the answers given here, with those that the offer was made from. */
export const proposalOf = (values: SimProposalFormValues): SimProposal => {
  const { simulationPayload, ...answers } = values as Filled<SimProposalFormValues>;
  const { name, cpf, phone, email, dateOfBirth, monthlyIncome, professionalStatus } = simulationPayload.user;
  const asked = { name, cpf, phone, email, birthDate: dateOfBirth, incomeAmount: monthlyIncome };
  return {
    ...answers,
    user: {
      ...answers.user,
      ...asked,
      professionalType: professionalStatus,
      nationality: BRAZILIAN,
      address: { ...answers.user.address, complement: '' },
    },
  };
};
