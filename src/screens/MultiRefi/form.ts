import { useFormContext } from 'react-hook-form';

/**
 * The person's answers for a simulation with all lenders, and for a later proposal to Creditas. A choice becomes `null` if
 * the choice on which it depends changes. Amounts are in reais.
 */
export type MultiRefiFormValues = {
  user: {
    name?: string;
    cpf?: string;
    phone?: string;
    email?: string;
    /** dd/mm/yyyy */
    dateOfBirth?: string;
    monthlyIncome?: number;
    professionalStatus?: string | null;
    zipcode?: string;
    addressInfo?: { street?: string; city?: string; state?: string | null };
  };
  /** The current vehicle, with the data that the lenders need. */
  vehicle: {
    vehicleId?: number;
    plate?: string;
    modelYear?: number;
    state?: string;
    brand?: string | null;
    version?: string | null;
    owner?: string | null;
    fipeCode?: string | null;
    creditas?: {
      model?: string | null;
      fuelType?: string | null;
      accessoryPackage?: string | null;
      numberOfDoors?: number;
    };
  };
  reason?: string | null;
  intendedCredit?: number;
  /** The term of the visible offers, in months. */
  loanTerm?: number;
  /** Missing for another CPF, until Creditas asks for it. */
  creditasProposal?: { borrower: { jobTitle?: string | null; timeOfEmployment?: string | null } };
};

export const useMultiRefiForm = () => useFormContext<MultiRefiFormValues>();
