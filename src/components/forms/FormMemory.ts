import { createContext } from 'react';

import { MMKVAccessInterface } from '@/platform/autofill/autofill';
import type { AutofillKey } from '@/platform/autofill/keys';

import type { PaymentField } from './PaymentFormRenderer';

/** How the fields of a form remember their values. */
export type FormMemory = {
  /** The first value of an empty field. */
  recall: (name: string, key: AutofillKey) => unknown;
  /** Somebody types or chooses a value. The form still has the former one. */
  type: (name: string, key: AutofillKey | undefined, value: unknown) => void;
  /** The form has emptied a field, because it depends on another one. */
  forget: (name: string, key: AutofillKey, value: '' | null) => void;
  /** A page has opened. Returns what to do when it closes. */
  openPage: (fields: PaymentField[]) => (() => void) | undefined;
  /** All answers of the page are right, and the next one opens. */
  finishPage: () => void;
};

/** Without a `PersonForm` around it, a form remembers nothing about people. */
export const FormMemory = createContext<FormMemory>({
  recall: (_, key) => MMKVAccessInterface.get(key),
  type: (_, key, value) => key && MMKVAccessInterface.set(key, value),
  forget: (_, key, value) => MMKVAccessInterface.set(key, value),
  openPage: () => undefined,
  finishPage: () => undefined,
});
