import { maybeJSONParse } from '@/utils/json';

import { reportError } from '../crashReporter';
import { getMMKVInstance } from '../fastStore';

/**
 * Stores the answers about a vehicle, because a page may reload and a phone may close the app. In a browser they last as long
 * as the session. The CPF is never stored.
 */
export const keptAnswers = <Answers>(key: `session.${string}`) => ({
  read: (vehicleId: number) => {
    const kept = maybeJSONParse(getMMKVInstance().getString(key)) as Kept<Answers> | null;
    return kept?.vehicleId === vehicleId ? kept.answers : undefined;
  },
  keep: (vehicleId: number, answers: Answers) => {
    const kept: Kept<Answers> = { vehicleId, answers };
    const text = JSON.stringify(kept, (name, value: unknown) => (name === 'cpf' ? undefined : value));
    try {
      getMMKVInstance().set(key, text);
    } catch (error) {
      // The form still has the answers.
      reportError(`Erro ao guardar as respostas: ${key}`, error);
    }
  },
  forget: () => void getMMKVInstance().remove(key),
});

type Kept<Answers> = { vehicleId: number; answers: Answers };
