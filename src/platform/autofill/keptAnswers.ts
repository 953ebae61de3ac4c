import { maybeJSONParse } from '@/utils/json';

import { reportError } from '../crashReporter';
import { getMMKVInstance } from '../fastStore';
import { isOwn, isValid, type Kept, keptFor } from '../kept';
import { deviceMemory } from './keptOnPhones';

/** No offer is valid for longer, and answers about an insurance change with each year. */
const A_WEEK = 7 * 86_400_000;

/**
 * Stores the answers about a vehicle, because a page may reload and a phone may close the app. In a browser they last as long
 * as the session, and with an empty text for each CPF, because its store is plain text. So answers about people come with
 * their marks.
 */
export const keptAnswers = <Answers>(key: `session.${string}`) => ({
  read: (vehicleId: number) => {
    const kept = maybeJSONParse(getMMKVInstance().getString(key)) as KeptAnswers<Answers> | null;
    return kept?.vehicleId === vehicleId && isOwn(kept) && isValid(kept) ? kept.answers : undefined;
  },
  keep: (vehicleId: number, answers: Answers) => {
    const kept: KeptAnswers<Answers> = { ...keptFor(A_WEEK), vehicleId, answers };
    const text = JSON.stringify(kept, (name, value: unknown) =>
      name === 'cpf' && !deviceMemory.isEncrypted ? '' : value,
    );
    try {
      getMMKVInstance().set(key, text);
    } catch (error) {
      // The form still has the answers.
      reportError(`Erro ao guardar as respostas: ${key}`, error);
    }
  },
  forget: () => void getMMKVInstance().remove(key),
});

type KeptAnswers<Answers> = Kept & { vehicleId: number; answers: Answers };
