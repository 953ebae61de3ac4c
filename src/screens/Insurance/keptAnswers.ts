import type { QuotationData } from '@/api/insurance/quotations';
import { keptAnswers } from '@/platform/autofill/keptAnswers';
import { markOf } from '@/platform/autofill/markOf';

import type { MultiInsuranceFormValues } from './form';

type Answers = { data: QuotationData; protection?: string };

type Person = Partial<QuotationData['user']>;

type KeptAnswers = Pick<Answers, 'protection'> & {
  data: Omit<QuotationData, 'user' | 'mainDriver'> & { user: Person; mainDriver?: Person };
  /** The marks of these two people. */
  of: { user?: string; mainDriver?: string };
};

const answers = keptAnswers<KeptAnswers>('session.insurance.answers');

/** The answers for a vehicle, stored until an insurer gets them. */
export const readAnswers = (vehicleId: number): KeptAnswers | undefined => {
  const kept = answers.read(vehicleId);
  if (!kept || kept.of) return kept;
  // An earlier version didn't say whose the answers about people are.
  return { ...kept, data: { ...kept.data, user: {}, mainDriver: undefined }, of: {} };
};
export const { forget: forgetAnswers } = answers;

export const keepAnswers = ({ data, protection }: Answers) => {
  // The vehicle's use is the first question.
  if (!data.vehicle.useDut) return;
  const { vehicleId } = data.vehicle;
  // While a CPF isn't whole, the answers still belong to the former one.
  const former = readAnswers(vehicleId)?.of;
  const user = markOf(data.user.cpf) ?? former?.user;
  const mainDriver = markOf(data.mainDriver?.cpf) ?? former?.mainDriver;
  answers.keep(vehicleId, { data, protection, of: { user, mainDriver } });
};

type Typed = Pick<QuotationData, 'currentInsurance'> & {
  address: QuotationData['user']['address'] & { cep: string };
  /** The mark of the insured person. */
  of?: string;
  /** The postal code of the quotation. The person may have corrected it since. */
  quotedCep: string;
};

const typed = keptAnswers<Typed>('session.insurance.purchase');

/** Stores what the app asks after the choice of a plan. The saved quotation doesn't contain it. */
export const keepTyped = ({ data: { user, vehicle, currentInsurance }, context }: MultiInsuranceFormValues) => {
  const address = { ...user.address, cep: String(vehicle.cep) };
  const quotedCep = String((context.offeredFor?.vehicle ?? vehicle).cep);
  typed.keep(vehicle.vehicleId, { of: markOf(user.cpf), address, currentInsurance, quotedCep });
};

/**
 * Adds it to the answers of an offer. That must be for the same person and postal code, and the policy from the same
 * insurer.
 */
export const withTyped = (data: QuotationData): QuotationData => {
  const { user, vehicle, currentInsurance } = data;
  const { of, address, quotedCep, currentInsurance: former } = typed.read(vehicle.vehicleId) ?? {};
  const { policyCode = currentInsurance?.policyCode, CICode } = former ?? {};
  return {
    ...data,
    ...(address && of === markOf(user.cpf) && quotedCep === String(vehicle.cep)
      ? { user: { ...user, address }, vehicle: { ...vehicle, cep: address.cep } }
      : { user, vehicle }),
    currentInsurance:
      currentInsurance && currentInsurance.insurerCode === former?.insurerCode
        ? { ...currentInsurance, policyCode, CICode }
        : currentInsurance,
  };
};
