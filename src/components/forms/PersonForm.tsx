import { type ReactNode, useState } from 'react';
import { type FieldValues, FormProvider, get, type Path, set, type UseFormReturn } from 'react-hook-form';

import { keepPersonOf, type PersonOfForm } from '@/hooks/autofill/personOfForm';
import { recall } from '@/hooks/autofill/recall';
import { MMKVAccessInterface } from '@/platform/autofill/autofill';
import { type AutofillKey, isAboutPerson } from '@/platform/autofill/keys';
import { markOf } from '@/platform/autofill/markOf';

import { FormMemory } from './FormMemory';
import type { PaymentField } from './PaymentFormRenderer';

type Subject<Values extends FieldValues> = {
  /** The place of the CPF. */
  cpf: Path<Values>;
  /** The values that aren't about this person. */
  others: readonly Path<Values>[];
  /** For whom the form opens. It isn't needed if an earlier form has asked for the CPF. */
  person?: Partial<PersonOfForm>;
};

type PersonFormProps<Values extends FieldValues> = Subject<Values> & {
  form: UseFormReturn<Values>;
  children: ReactNode;
};

/**
 * A form about a person. All its answers belong to the CPF in it, but for the `others`. If somebody types another CPF, the
 * answers for the former one give way to those that are remembered for the new one, or become empty. Only what was typed on
 * the CPF's own page stays, as people may type a name before its CPF.
 */
export const PersonForm = <Values extends FieldValues>({ form, children, ...subject }: PersonFormProps<Values>) => {
  const [memory] = useState(() => createMemory(form as unknown as UseFormReturn, subject as Subject<FieldValues>));
  return (
    <FormProvider {...form}>
      <FormMemory value={memory}>{children}</FormMemory>
    </FormProvider>
  );
};

const createMemory = (form: UseFormReturn, { cpf, others, person = {} }: Subject<FieldValues>): FormMemory => {
  const { getValues, setValues, clearErrors } = form;
  let last = person.of;
  /** The fields beside the CPF, while their page is open. */
  let page: PaymentField[] = [];
  /** What was typed there since the page has opened, and before the app was ended. */
  let typed = person.hasCpf ? {} : (person.typed ?? {});
  let typedBefore = person.typed ?? {};
  let { hasCpf } = person;
  /** The answers for each person, for who comes back to a former CPF. */
  const answers = new Map<string, FieldValues>();

  /** While the CPF isn't whole, the answers still belong to the former one. */
  const whose = () => (last = markOf(getValues(cpf)) ?? last);
  const isBesideCpf = (name: string) => page.some((field) => field.name === name);
  const keep = (whatIsTyped: PersonOfForm['typed']) => {
    if (person.form) keepPersonOf({ form: person.form, of: last, typed: whatIsTyped, hasCpf });
  };

  const closePage = () => {
    page = [];
    typed = {};
    typedBefore = {};
  };

  const changePerson = (next: string) => {
    const former = whose();
    if (next === former) return;
    last = next;
    typedBefore = {};
    const values = copy(getValues());
    if (former) {
      // What was typed just now goes with the next person.
      const left = copy(values);
      for (const name of Object.keys(typed)) set(left, name, undefined);
      answers.set(former, left);
    }
    const now = answers.has(next) ? copy(answers.get(next)!) : emptied(values);
    for (const field of page) {
      const { name } = field;
      const key = keyOf(field);
      const value: unknown = get(values, name);
      // Without a former person, all that stands here was typed before its CPF.
      const isTyped = name in typed || (!former && value);
      const given: unknown = isTyped ? value : (get(now, name) ?? (key && recall(key, next)) ?? emptyOf(field));
      // A postal code that stays keeps its address.
      if (given === value) for (const place of filledBy(field)) set(now, place, get(values, place));
      set(now, name, given);
    }
    for (const place of [cpf, ...others]) set(now, place, get(values, place));
    setValues(now);
    clearErrors(page.map(({ name }) => name));
  };

  return {
    recall: (name, key) => typed[name] ?? typedBefore[name] ?? recall(key, whose()),
    type: (name, key, value) => {
      const isOfPage = isBesideCpf(name);
      if (name === cpf) {
        const next = markOf(value);
        if (next) changePerson(next);
        hasCpf ||= next !== undefined;
      } else if (isOfPage) typed = { ...typed, [name]: key && value };
      if (isOfPage) keep({ ...typedBefore, ...typed });
      if (key && !(isOfPage && isAboutPerson(key))) MMKVAccessInterface.set(key, value, whose());
    },
    forget: (name, key, value) => {
      if (!isBesideCpf(name)) MMKVAccessInterface.set(key, value, whose());
    },
    openPage: (fields) => {
      if (!fields.some(({ name }) => name === cpf)) return undefined;
      // The same page may open anew before the former one has closed.
      if (page.length > 0) closePage();
      page = fields;
      return () => {
        if (page === fields) closePage();
      };
    },
    // Only now it's certain whose the answers beside the CPF are.
    finishPage: () => {
      for (const field of page) {
        const key = keyOf(field);
        if (key && isAboutPerson(key)) MMKVAccessInterface.set(key, getValues(field.name), whose());
      }
      if (page.length === 0) return;
      // Whoever comes back and types another CPF has finished with this person.
      typed = {};
      typedBefore = {};
      hasCpf = false;
      keep({});
    },
  };
};

const copy = (values: FieldValues) => JSON.parse(JSON.stringify(values)) as FieldValues;

/** The same record without any answer. */
const emptied = (values: FieldValues): FieldValues =>
  Object.fromEntries(
    Object.entries(values).map(([name, value]) => [
      name,
      value && typeof value === 'object' ? emptied(value as FieldValues) : undefined,
    ]),
  );

const keyOf = (field: PaymentField) => ('MMKVKey' in field ? (field.MMKVKey as AutofillKey | undefined) : undefined);

/** The places that a field fills besides its own. */
const filledBy = (field: PaymentField) =>
  'fills' in field ? Object.values(field.fills as Record<string, string>) : [];

const emptyOf = ({ _type }: PaymentField) => (_type === 'input' || _type === 'custom' ? '' : null);
