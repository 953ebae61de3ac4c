import { useFormContext } from 'react-hook-form';

/**
 * What the person is asked for a simulation with all lenders, and for a proposal to Creditas after it. A choice that hangs
 * on another is `null` once that has changed. Amounts are reais.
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
  /** The current vehicle, and what the lenders want to know of it. */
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
  /** The term whose offers show, in months. */
  loanTerm?: number;
  creditasProposal: { borrower: { jobTitle?: string | null; timeOfEmployment?: string | null } };
};

export const useMultiRefiForm = () => useFormContext<MultiRefiFormValues>();
