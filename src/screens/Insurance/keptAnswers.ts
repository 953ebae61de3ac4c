import type { QuotationData } from '@/api/insurance/quotations';
import { keptAnswers } from '@/platform/autofill/keptAnswers';

type Answers = { data: QuotationData; protection?: string };

type Person = Partial<Omit<QuotationData['user'], 'cpf'>>;

type KeptAnswers = Pick<Answers, 'protection'> & {
  data: Omit<QuotationData, 'user' | 'mainDriver'> & { user: Person; mainDriver?: Person };
};

const answers = keptAnswers<KeptAnswers>('session.insurance.answers');

/** The answers for a vehicle, stored until an insurer gets them. */
export const { read: readAnswers, forget: forgetAnswers } = answers;

export const keepAnswers = ({ data, protection }: Answers) => {
  // The vehicle's use is the first question.
  if (data.vehicle.useDut) answers.keep(data.vehicle.vehicleId, { data, protection });
};

type Typed = Pick<QuotationData['user'], 'address'> & Pick<QuotationData, 'currentInsurance'>;

const typed = keptAnswers<Typed>('session.insurance.purchase');

/** Stores what the app asks after the choice of a plan. The saved quotation doesn't contain it. */
export const keepTyped = ({ data: { user, vehicle, currentInsurance } }: Answers) => {
  const address = { ...user.address, cep: String(vehicle.cep) };
  typed.keep(vehicle.vehicleId, { address, currentInsurance });
};

/** Adds it to the answers of a saved quotation. The address must have the same postal code, and the policy the same insurer. */
export const withTyped = (data: QuotationData): QuotationData => {
  const { user, vehicle, currentInsurance } = data;
  const { address, currentInsurance: former } = typed.read(vehicle.vehicleId) ?? {};
  const { policyCode = currentInsurance?.policyCode, CICode } = former ?? {};
  return {
    ...data,
    user: address && address.cep === user.address?.cep ? { ...user, address } : user,
    currentInsurance:
      currentInsurance && currentInsurance.insurerCode === former?.insurerCode
        ? { ...currentInsurance, policyCode, CICode }
        : currentInsurance,
  };
};
