import type { Partner } from './refi';

/** The terms of one quotation, as BV and SIM give them. Amounts are reais, rates percentages. */
export type ProposalDetails = {
  /** A number at BV, a text at SIM. */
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

/** What a lender offers for one term. */
export type LoanOffer = {
  loanTerm: number;
  loanAmount: number;
  installmentAmount: number;
  /** A fraction at Creditas, a percentage at the others. */
  monthlyInterestRate: number;
  /** BV and SIM only. */
  proposalDetails?: ProposalDetails;
};

/** What the person answered, with the lenders that are asked. */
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
  /** Reais. */
  intendedCredit?: number;
  partner: Partner[];
};

export type SimulationOutput = {
  simulationId: number;
  loanAmount?: number;
  maxLoanAmount: number;
  /** By term, in months. */
  offers: Record<string, { partner: Partner; loanTerm: number; offer: LoanOffer }[]>;
  partnersAvailable: Partner[];
  /** The term that shows first. */
  initialTab?: number;
};

/** A simulation as the loan service keeps it, one for each person and vehicle. */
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
