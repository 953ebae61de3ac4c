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
 * The answers for a vehicle, stored until an insurer gets them. A page may reload, and a phone may close the app. The CPF
 * is never stored.
 */
export const readAnswers = (vehicleId: number) => {
  const kept = maybeJSONParse(getMMKVInstance().getString(KEY)) as KeptAnswers | null;
  return kept?.data.vehicle.vehicleId === vehicleId ? kept : undefined;
};

export const forgetAnswers = () => void getMMKVInstance().remove(KEY);

export const keepAnswers = ({ data, protection }: Answers) => {
  // The vehicle's use is the first question.
  if (!data.vehicle.useDut) return;
  const text = JSON.stringify({ data, protection }, (name, value: unknown) => (name === 'cpf' ? undefined : value));
  try {
    getMMKVInstance().set(KEY, text);
  } catch (error) {
    // The form still has the answers.
    reportError('Erro ao guardar as respostas do seguro', error);
  }
};
