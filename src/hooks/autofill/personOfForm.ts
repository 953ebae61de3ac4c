import { deviceMemory } from '@/platform/autofill/keptOnPhones';
import { markOf } from '@/platform/autofill/markOf';
import { getMMKVInstance } from '@/platform/fastStore';
import { isOwn, isValid, type Kept, keptFor } from '@/platform/kept';
import { maybeJSONParse } from '@/utils/json';
import { onlyDigits } from '@/utils/phone';

import { getOwnCpf } from './ownCpf';

/** For whom a form is filled in. `of` is their mark, if they have given a CPF. */
export type PersonOfForm = {
  form: 'suhai' | 'justos' | 'allLenders' | 'bv';
  of?: string;
  /** What was typed beside the CPF on a page that isn't finished, by the fields' names. */
  typed: Record<string, unknown>;
  /** The CPF was typed there, too. So what stands beside it belongs to it. */
  hasCpf?: boolean;
};

const KEY = 'session.window.personOfForm';

/** After a reload, or after the app was ended, the person still looks for what they have just typed. */
const AN_HOUR = 3_600_000;

export const keepPersonOf = (person: PersonOfForm) =>
  getMMKVInstance().set(KEY, JSON.stringify({ ...keptFor(AN_HOUR), ...person }));

/**
 * For whom a form opens: for the one for whom it was just filled in, or else for the person who is signed in. If a phone
 * doesn't know their CPF, it takes the last one that was typed.
 */
export const findPersonOf = (form: PersonOfForm['form']): PersonOfForm => {
  const stored = maybeJSONParse(getMMKVInstance().getString(KEY)) as (PersonOfForm & Kept) | null;
  const last = stored && isOwn(stored) ? stored : undefined;
  if (last?.form === form && isValid(last)) return last;
  return { form, of: markOf(getOwnCpf()) ?? (deviceMemory.isEncrypted ? last?.of : undefined), typed: {} };
};

/** The CPF for a mark. A browser only knows that of the person who is signed in. */
export const cpfOf = (mark = '') => {
  const own = getOwnCpf();
  if (mark === markOf(own)) return onlyDigits(own);
  return deviceMemory.isEncrypted ? mark : '';
};
