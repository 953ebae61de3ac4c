import { createContext } from 'react';
import { useFormContext } from 'react-hook-form';

import type { ProposalDetails, SimulationInput } from '@/api/loans/simulation';
import type { CepAddress } from '@/api/postalCode/postalCodeApi';

/** The value of one of BV's options. It becomes `null` if the choice on which it depends changes. */
type Choice = string | number | null;

type Address = Record<'zipcode' | 'address' | 'number' | 'neighborhood' | 'city', string> & {
  complement?: string;
  state: string | null;
  /** The whole answer of the postal code's look-up. */
  rawViaCep?: CepAddress;
};

/** The person's answers and choices for a proposal. All of them are sent, but for the first. */
export type BvFormValues = {
  /** BV has said that it lends to this CPF. */
  isEligible?: boolean;
  user: {
    name: string;
    cpf: string;
    phone: string;
    email: string;
    /** dd/mm/yyyy */
    birthDate: string;
    motherName: string;
    gender: string | null;
    /** In reais. */
    incomeAmount: number;
    equityValue: number;
    numberMonthsWorked: string | null;
    document: {
      /** 1 is an RG, 2 is a CNH. */
      code: 1 | 2 | null;
      number: string | null;
      dateIssue: string | null;
      federationUnitIssue: Choice;
      nameIssuingAgency: string | null;
    };
    address: Address;
  } & Record<'maritalStatus' | 'professionalType' | 'profession' | 'nationality' | 'birthState' | 'birthCity', Choice>;
  vehicle: {
    vehicleId: number;
    plate: string;
    state: string;
    modelYear: number;
    borrowerVehicleOwner?: boolean | null;
  } & Partial<Record<'brand' | 'model' | 'type' | 'version' | 'fuel', Choice>>;
  /** The amount in reais, and the term in months. Missing for an offer from the simulation with all lenders. */
  credit?: { loanAmount: number; loanTerm: number | null };
  /** The chosen offer. */
  proposalDetails: ProposalDetails;
  bank: Record<'agency' | 'account' | 'accountDigit', string> & {
    /** Most banks don't use it. */
    agencyDigit?: string;
    bank: Choice;
    accountType: string | null;
  };
};

export const useBvForm = () => useFormContext<BvFormValues>();

/** True if the person comes from the offers of all lenders. Then they have already answered many of BV's questions. */
export const IsFromAllOffers = createContext(false);

/** The person's answers from before the offer. */
export const answersOf = ({ user, vehicle }: SimulationInput) => ({
  user: {
    name: user.name,
    cpf: user.cpf,
    phone: user.phone,
    email: user.email,
    birthDate: user.dateOfBirth,
    incomeAmount: user.monthlyIncome,
    professionalType: user.professionalStatus,
  },
  vehicle: {
    vehicleId: vehicle.vehicleId,
    plate: vehicle.plate ?? '',
    state: vehicle.state,
    modelYear: vehicle.modelYear,
  },
});

/** The data for BV. For an empty field, BV still needs a text. */
export const proposalOf = ({ isEligible: _, user, bank, ...values }: BvFormValues): BvFormValues => ({
  ...values,
  bank: { ...bank, agencyDigit: bank.agencyDigit ?? '' },
  user: { ...user, address: { ...user.address, complement: user.address.complement?.trim() || 'Não informado' } },
});
