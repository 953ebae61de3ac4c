import type { Partner } from './refi';

/** The terms of one quotation from BV or SIM. Amounts are in reais, rates in percent. */
export type ProposalDetails = {
  /** A number for BV, a text for SIM. */
  simulationCode: number | string;
  loanTerm: number;
  firstExpirationDate: string;
} & Record<
  | 'loanTermAmount'
  | 'loanAmountTotal'
  | 'loanAmountReleased'
  | 'loanAmountReleasedPercentage'
  | 'totalEffectiveCost'
  | 'monthlyInterestRate'
  | 'yearlyInterestRate'
  | 'cetMonthlyInterestRate'
  | 'cetYearlyInterestRate'
  | 'iofValue'
  | 'iofPercentage'
  | 'totalFeeCost'
  | 'totalFeeCostPercentage'
  | `${'tariffFee' | 'registerFee' | 'registrationServiceFee'}${'Amount' | 'Percentage'}`,
  number
>;

/** A lender's offer for one term. */
export type LoanOffer = {
  loanTerm: number;
  loanAmount: number;
  installmentAmount: number;
  /** A fraction for Creditas, a percentage for the others. */
  monthlyInterestRate: number;
  /** Only for BV and SIM. */
  proposalDetails?: ProposalDetails;
};

/** The person's answers, and the lenders to ask. */
export type SimulationInput = {
  user: {
    name: string;
    cpf: string;
    phone: string;
    email: string;
    /** dd/mm/yyyy */
    dateOfBirth: string;
    monthlyIncome: number;
    professionalStatus: string;
    zipcode: string;
    addressInfo: { state: string; city: string; street?: string };
  };
  vehicle: {
    vehicleId: number;
    plate?: string;
    brand: string;
    version: string;
    state: string;
    modelYear: number;
    owner: string;
    fipeCode?: string;
    creditas?: { model?: string; fuelType?: string; accessoryPackage?: string; numberOfDoors?: number };
  };
  reason: string;
  /** In reais. */
  intendedCredit?: number;
  partner: Partner[];
};

export type SimulationOutput = {
  simulationId: number;
  loanAmount?: number;
  maxLoanAmount: number;
  /** The keys are the terms in months. */
  offers: Record<string, { partner: Partner; loanTerm: number; offer: LoanOffer }[]>;
  partnersAvailable: Partner[];
  /** The term that is shown first. */
  initialTab?: number;
};

/** A simulation that the loan service has stored. There is one for each person and vehicle. */
export type SimulationEntity = {
  id?: number;
  userId?: string;
  userPhone?: string;
  cpf?: string;
  vehicleId: number;
  simulationPayload: SimulationInput;
  simulationResponse?: SimulationOutput;
  simulationError?: { partner: Partner; error: string }[];
  createdAt?: string;
  updatedAt?: string;
};
