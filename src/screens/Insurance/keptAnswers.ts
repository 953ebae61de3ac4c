import type { QuotationData } from '@/api/insurance/quotations';
import { reportError } from '@/platform/crashReporter';
import { getMMKVInstance } from '@/platform/fastStore';
import { maybeJSONParse } from '@/utils/json';

type Answers = { data: QuotationData; protection?: string };

type Person = Partial<Omit<QuotationData['user'], 'cpf'>>;

type KeptAnswers = Pick<Answers, 'protection'> & {
  data: Omit<QuotationData, 'user' | 'mainDriver'> & { user: Person; mainDriver?: Person };
};

const KEY = 'session.insurance.answers';

/**
 * What was answered for a vehicle, as long as no insurer has been asked with it: a page may be loaded anew, and a phone may end
 * the app. Nobody's CPF is kept.
 */
export const readAnswers = (vehicleId: number) => {
  const kept = maybeJSONParse(getMMKVInstance().getString(KEY)) as KeptAnswers | null;
  return kept?.data.vehicle.vehicleId === vehicleId ? kept : undefined;
};

export const forgetAnswers = () => void getMMKVInstance().remove(KEY);

export const keepAnswers = ({ data, protection }: Answers) => {
  // The questions begin with the vehicle's use.
  if (!data.vehicle.useDut) return;
  const text = JSON.stringify({ data, protection }, (name, value: unknown) => (name === 'cpf' ? undefined : value));
  try {
    getMMKVInstance().set(KEY, text);
  } catch (error) {
    // The form itself still has them.
    reportError('Erro ao guardar as respostas do seguro', error);
  }
};
