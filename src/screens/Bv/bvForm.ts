import { createContext } from 'react';
import { useFormContext } from 'react-hook-form';

import type { ProposalDetails, SimulationInput } from '@/api/loans/simulation';
import type { CepAddress } from '@/api/postalCode/postalCodeApi';

/** A choice among BV's own options, as BV gives its value. What hangs on another choice is `null` once that has changed. */
type Choice = string | number | null;

type Address = Record<'zipcode' | 'address' | 'number' | 'neighborhood' | 'city', string> & {
  complement?: string;
  state: string | null;
  /** All that the postal code's lookup said. */
  rawViaCep?: CepAddress;
};

/** What the person answers and chooses on the way to a proposal. All of it goes out. */
export type BvFormValues = {
  user: {
    name: string;
    cpf: string;
    phone: string;
    email: string;
    /** dd/mm/yyyy */
    birthDate: string;
    motherName: string;
    gender: string | null;
    /** Reais. */
    incomeAmount: number;
    equityValue: number;
    numberMonthsWorked: string | null;
    document: {
      /** 1 for RG, 2 for CNH. */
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
  /** Reais, and months. An offer that was made together with those of other lenders comes without. */
  credit?: { loanAmount: number; loanTerm: number | null };
  /** The offer that was chosen. */
  proposalDetails: ProposalDetails;
  bank: Record<'agency' | 'account' | 'accountDigit', string> & {
    /** Most banks have none. */
    agencyDigit?: string;
    bank: Choice;
    accountType: string | null;
  };
};

export const useBvForm = () => useFormContext<BvFormValues>();

/** Whether the person comes from the offers of all lenders: much of what BV asks was answered there. */
export const IsFromAllOffers = createContext(false);

/** What the person has answered before they saw the offer. */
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

/** What goes out. BV wants words also where there is nothing to say. */
export const proposalOf = ({ user, bank, ...values }: BvFormValues): BvFormValues => ({
  ...values,
  bank: { ...bank, agencyDigit: bank.agencyDigit ?? '' },
  user: { ...user, address: { ...user.address, complement: user.address.complement?.trim() || 'Não informado' } },
});
