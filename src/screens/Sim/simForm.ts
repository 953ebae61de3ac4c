import { useFormContext } from 'react-hook-form';

import type { ProposalDetails, SimulationInput } from '@/api/loans/simulation';
import type { Filled } from '@/utils/filled';

import type { SimProposal } from './simClient';

/** The answers for a proposal. A field becomes `null` if the field on which it depends changes. */
export type SimProposalFormValues = {
  /** The chosen quotation with all its figures. */
  proposalDetails: ProposalDetails;
  /** The answers on which the quotation is based. */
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

/** The data for SIM: the answers from this form, and those on which the offer is based. */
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
