import { createContext, type ReactNode, use, useReducer, useState } from 'react';

import type { VehicleRecord } from '@/api/vehicle/vehicleRecord';
import { getOwnCpf } from '@/hooks/autofill/ownCpf';
import { recall } from '@/hooks/autofill/recall';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { type AutofillKey, MMKVAutoFillKeys as keys } from '@/platform/autofill/keys';
import { markOf } from '@/platform/autofill/markOf';
import { findMissing } from '@/platform/needs';

const PURPOSES = [
  '',
  'INVESTMENT_IN_OWN_BUSINESS',
  'DEBTS_PAYMENT',
  'DEBTS_REFINANCING',
  'REAL_ESTATE_RENOVATION',
  'GOODS_ACQUISITION',
  'OTHERS',
] as const;

const TIMES_OF_EMPLOYMENT = [
  'LESS_THAN_SIX_MONTHS',
  'BETWEEN_SIX_MONTHS_AND_ONE_YEAR',
  'BETWEEN_ONE_AND_TWO_YEARS',
  'BETWEEN_TWO_AND_THREE_YEARS',
  'BETWEEN_THREE_AND_FOUR_YEARS',
  'BETWEEN_FOUR_AND_FIVE_YEARS',
  'BETWEEN_FIVE_AND_TEN_YEARS',
  'MORE_THAN_TEN_YEARS',
] as const;

type Texts<Name extends string> = Record<Name, string>;

/** A proposal to Creditas that isn't finished yet. Amounts are in reais. */
export type RefiContextState = {
  purpose: (typeof PURPOSES)[number];
  borrower: Texts<'birthDate' | 'cellphone' | 'cpf' | 'email' | 'fullName' | 'postalCode' | 'professionalStatus'> & {
    jobTitle?: string | null;
    monthlyIncome: number;
    optIns: { whatsApp: boolean };
    timeOfEmployment?: (typeof TIMES_OF_EMPLOYMENT)[number] | null;
  };
  intendedCredit: { amount: number };
  conditions: { installment: { /** Months. */ term: number } };
  collateral: Texts<'brand' | 'model' | 'modelVersion' | 'licensePlate' | 'fuelType' | 'accessoryPackage'> & {
    modelYear: number;
    manufacturingYear: number;
    numberOfDoors: number;
    borrowerVehicleOwner: boolean;
  };
  extra: Texts<'borrowerVehicleOwnerText' | 'selectedFipeCode'> & { valueVehicle: number };
};

type Action =
  | { type: 'SET_BORROWER'; payload: Partial<RefiContextState['borrower']> }
  | { type: 'SET_INTENDED_CREDIT'; payload: RefiContextState['intendedCredit'] }
  | { type: 'SET_CONDITIONS'; payload: Partial<RefiContextState['conditions']['installment']> }
  | { type: 'SET_COLLATERAL'; payload: Partial<RefiContextState['collateral']> }
  | { type: 'SET_PURPOSE'; payload: RefiContextState['purpose'] }
  | { type: 'SET_EXTRA'; payload: Partial<RefiContextState['extra']> };

const reduce = (state: RefiContextState, { type, payload }: Action): RefiContextState => {
  switch (type) {
    case 'SET_BORROWER':
      return { ...state, borrower: { ...state.borrower, ...payload } };
    case 'SET_INTENDED_CREDIT':
      return { ...state, intendedCredit: payload };
    case 'SET_CONDITIONS':
      return { ...state, conditions: { installment: { ...state.conditions.installment, ...payload } } };
    case 'SET_COLLATERAL':
      return { ...state, collateral: { ...state.collateral, ...payload } };
    case 'SET_PURPOSE':
      return { ...state, purpose: payload };
    case 'SET_EXTRA':
      return { ...state, extra: { ...state.extra, ...payload } };
    default:
      return state;
  }
};

/** What the device and the app know about the person who is signed in, and about their vehicle. */
const textOf = (key: AutofillKey) => String(recall(key, markOf(getOwnCpf())) ?? '');

/** The first values, from the device and the app. */
const begin = ({ licensePlate, manufacturerYear, modelYear }: VehicleRecord): RefiContextState => {
  const owner = textOf(keys.ownerRelationshipDropdown);
  return {
    purpose: '',
    borrower: {
      birthDate: textOf(keys.birthday),
      cellphone: '',
      cpf: getOwnCpf(),
      email: textOf(keys.email),
      fullName: textOf(keys.fullName),
      jobTitle: textOf(keys.jobTitle),
      monthlyIncome: Number(textOf(keys.monthlyIncome)),
      optIns: { whatsApp: false },
      postalCode: textOf(keys.zipCode),
      professionalStatus: textOf(keys.professionalSituationDropdown),
      timeOfEmployment: null,
    },
    intendedCredit: { amount: 0 },
    conditions: { installment: { term: 0 } },
    collateral: {
      accessoryPackage: textOf(keys.vehicleAccessoriesPackagesDropdown),
      borrowerVehicleOwner: owner === 'Sou eu',
      brand: textOf(keys.vehicleBrandDropdown),
      fuelType: textOf(keys.vehicleFuelTypeDropdown),
      licensePlate,
      manufacturingYear: manufacturerYear,
      model: textOf(keys.vehicleModelDropdown),
      modelVersion: textOf(keys.vehicleModelVersionDropdown),
      modelYear,
      numberOfDoors: 4,
    },
    extra: { selectedFipeCode: '', borrowerVehicleOwnerText: owner, valueVehicle: 0 },
  };
};

const useNewProposal = () => {
  const [state, dispatch] = useReducer(reduce, useVehicle().data, begin);
  const [setters] = useState(() => {
    const setterOf =
      <Type extends Action['type']>(type: Type) =>
      (payload: Extract<Action, { type: Type }>['payload']) =>
        dispatch({ type, payload } as Action);
    return {
      setBorrower: setterOf('SET_BORROWER'),
      setIntendedCredit: setterOf('SET_INTENDED_CREDIT'),
      setConditions: setterOf('SET_CONDITIONS'),
      setCollateral: setterOf('SET_COLLATERAL'),
      setPurpose: setterOf('SET_PURPOSE'),
      setExtra: setterOf('SET_EXTRA'),
    };
  });
  return { state, ...setters };
};

const RefiContext = createContext<ReturnType<typeof useNewProposal> | undefined>(undefined);

/** Keeps a proposal for the screens inside it, with a setter for each part. Each visit starts a new one. */
export const RefiContextProvider = ({ children }: { children: ReactNode }) => {
  const proposal = useNewProposal();
  return <RefiContext value={proposal}>{children}</RefiContext>;
};

export const useRefiContext = () => {
  const context = use(RefiContext);
  if (!context) throw new Error('useRefiContext must be used within a RefiContextProvider');
  return context;
};

const textsOf = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, 'string'])) as Record<Name, 'string'>;

const NEEDS = {
  purpose: 'string',
  borrower: {
    ...textsOf('birthDate', 'cellphone', 'cpf', 'email', 'fullName', 'postalCode', 'professionalStatus'),
    monthlyIncome: 'number',
    optIns: { whatsApp: 'boolean' },
  },
  intendedCredit: { amount: 'number' },
  conditions: { installment: { term: 'number' } },
  collateral: {
    ...textsOf('brand', 'model', 'modelVersion', 'licensePlate', 'fuelType', 'accessoryPackage'),
    modelYear: 'number',
    manufacturingYear: 'number',
    numberOfDoors: 'number',
    borrowerVehicleOwner: 'boolean',
  },
  extra: { ...textsOf('borrowerVehicleOwnerText', 'selectedFipeCode'), valueVehicle: 'number' },
} as const;

/** True if a value is a complete proposal. It may have more fields. */
export const isRefiContextState = (value: unknown): value is RefiContextState => {
  if (findMissing(value, NEEDS)) return false;
  const { purpose, borrower } = value as RefiContextState;
  const { jobTitle, timeOfEmployment } = borrower;
  return (
    PURPOSES.includes(purpose) &&
    typeof (jobTitle ?? '') === 'string' &&
    (timeOfEmployment === undefined || timeOfEmployment === null || TIMES_OF_EMPLOYMENT.includes(timeOfEmployment))
  );
};
