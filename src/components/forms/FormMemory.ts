import { createContext } from 'react';
import type { FieldValues } from 'react-hook-form';

import { MMKVAccessInterface } from '@/platform/autofill/autofill';
import type { AutofillKey } from '@/platform/autofill/keys';

import type { PaymentField } from './PaymentFormRenderer';

/** How the fields of a form remember their values. */
export type FormMemory = {
  /**
   * Changes when the form begins anew. Then its fields do, too, and look for their first values again, but for the texts
   * beside the CPF.
   */
  turn: number;
  /** The first value of an empty field. */
  recall: (name: string, key: AutofillKey) => unknown;
  /** Somebody types or chooses a value. The form still has the former one. */
  type: (name: string, key: AutofillKey | undefined, value: unknown) => void;
  /** The form has emptied a field, because it depends on another one. */
  forget: (name: string, key: AutofillKey, value: '' | null) => void;
  /** A page has opened. */
  openPage: (fields: PaymentField[]) => void;
  /** All answers of the page are right, and the next one opens. */
  finishPage: (fields: PaymentField[]) => void;
  /** True once the page with the CPF is finished for the one that stands there now. */
  isFinished: () => boolean;
  /**
   * The form begins anew with one person's finished answers, such as those of a saved quotation. Answers about somebody else
   * stay out.
   */
  takeOver: (values: FieldValues) => void;
};

/** Without a `PersonForm` around it, a form remembers nothing about people. */
export const FormMemory = createContext<FormMemory>({
  turn: 0,
  recall: (_, key) => MMKVAccessInterface.get(key),
  type: (_, key, value) => key && MMKVAccessInterface.set(key, value),
  forget: (_, key, value) => MMKVAccessInterface.set(key, value),
  openPage: () => undefined,
  finishPage: () => undefined,
  isFinished: () => true,
  takeOver: () => undefined,
});
