import { maybeJSONParse } from '@/utils/json';

import { getMMKVInstance } from '../fastStore';
import { deviceMemory } from './keptOnPhones';
import { type AutofillKey, isAboutPerson } from './keys';

/**
 * The values that form fields keep until the person signs out. An answer about a person needs `of`, the mark of the CPF for
 * which it was given (`markOf`). Without it, nothing is stored or found.
 */
export const MMKVAccessInterface = {
  set: (key: AutofillKey, value: unknown, of?: string) => {
    const time = TIMES[key];
    const until = time && Date.now() + time;
    setMMKVAutoFill(key, JSON.stringify({ _type: WRAPPER, value, until } satisfies Wrapped), of);
  },
  get: (key: AutofillKey, of?: string) => {
    const { value = null, until = 0 } = (maybeJSONParse(getMMKVAutoFill(key, of)) as Partial<Wrapped> | null) ?? {};
    return TIMES[key] && until <= Date.now() ? null : value;
  },
};

/** The text under a key, exactly as it was stored. */
export const getMMKVAutoFill = (key: AutofillKey, of?: string) => {
  const place = placeOf(key, of);
  return place && getMMKVInstance().getString(place);
};
export const setMMKVAutoFill = (key: AutofillKey, value: string, of?: string) => {
  const place = placeOf(key, of);
  if (place) getMMKVInstance().set(place, value);
};

/** Forgets the value, and that of each person. */
export const removeMMKVAutoFill = (key: AutofillKey) => {
  const store = getMMKVInstance();
  const place = storedAs(key);
  for (const one of store.getAllKeys()) if (one === place || one.startsWith(`${place}@`)) store.remove(one);
};

/** A browser keeps these values as plain text, so there they end with the session. */
const storedAs = (key: AutofillKey) => (deviceMemory.isEncrypted ? key : `session.${key}`);

const placeOf = (key: AutofillKey, of?: string) =>
  isAboutPerson(key) ? of && `${storedAs(key)}@${of}` : storedAs(key);

/** The record around a value tells it from a text that was stored as it is. */
const WRAPPER = 'MMKVAccessInterfaceWrapper';

type Wrapped = { _type: typeof WRAPPER; value?: unknown; until?: number };

const AN_HOUR = 3_600_000;
const A_MONTH = 30 * 86_400_000;

/** Number and plate are typed before the sign-in, when nobody knows whose they are. */
const TIMES: Partial<Record<AutofillKey, number>> = {
  'signUp.phone': AN_HOUR,
  'signUp.plate': AN_HOUR,
  'signUp.name': A_MONTH,
  'signUp.email': A_MONTH,
  'signUp.hasAcceptedTerms': A_MONTH,
  'signUp.signedIn': A_MONTH,
};
