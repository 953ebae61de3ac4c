import { type ReactNode, useReducer, useState } from 'react';
import { type FieldValues, FormProvider, get, type Path, set, type UseFormReturn } from 'react-hook-form';

import { keepPersonOf, type PersonOfForm } from '@/hooks/autofill/personOfForm';
import { recall } from '@/hooks/autofill/recall';
import { MMKVAccessInterface } from '@/platform/autofill/autofill';
import { type AutofillKey, isAboutPerson } from '@/platform/autofill/keys';
import { markOf } from '@/platform/autofill/markOf';

import { FormMemory } from './FormMemory';
import { isText, type PaymentField } from './PaymentFormRenderer';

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
 * A form about a person. All its answers belong to the CPF in it, but for the `others`. With another CPF the form begins
 * anew, and its fields look for what is remembered for that one. Only what was typed up to the CPF's page goes with it, as
 * people may type a name before its CPF.
 */
export const PersonForm = <Values extends FieldValues>({ form, children, ...subject }: PersonFormProps<Values>) => {
  const [turn, beginAnew] = useReducer((count: number) => count + 1, 0);
  const [memory] = useState(() =>
    createMemory(form as unknown as UseFormReturn, subject as Subject<FieldValues>, beginAnew),
  );
  return (
    <FormProvider {...form}>
      <FormMemory value={{ ...memory, turn }}>{children}</FormMemory>
    </FormProvider>
  );
};

const createMemory = (
  { getValues, setValue, reset }: UseFormReturn,
  { cpf, others, person }: Subject<FieldValues>,
  beginAnew: () => void,
): Omit<FormMemory, 'turn'> => {
  /** `typed` goes with the next CPF. */
  let { of, typed = {}, hasCpf = false } = person ?? {};
  /** What was typed with its CPF before the page was left. It goes with no other one. */
  let settled: PersonOfForm['typed'] = {};
  /** The fields up to the CPF's page, with their keys. It's only certain whose they are once that page is finished. */
  const early = new Map<string, AutofillKey | undefined>();
  let finishedFor: string | undefined;
  /** The text fields on the CPF's page. They aren't drawn anew, so they don't look for their first values again. */
  let besideCpf: PaymentField[] = [];
  /** The form of each person, for who comes back to a former CPF. */
  const forms = new Map<string, FieldValues>();

  /** While the CPF isn't whole, the answers still belong to the former one. */
  const whose = () => (of = markOf(getValues(cpf)) ?? of);
  const isCertain = (name: string) => !person || (finishedFor !== undefined && !early.has(name));

  const keep = () => {
    if (person?.form) keepPersonOf({ form: person.form, of, typed: { ...settled, ...typed }, hasCpf });
  };
  const remember = (name: string, key: AutofillKey, value: unknown) => {
    if (isCertain(name) || !isAboutPerson(key)) MMKVAccessInterface.set(key, value, whose());
  };

  const changePerson = (next: string, text: unknown) => {
    const former = whose();
    if (next === former) return;
    of = next;
    settled = {};
    const before = copy(getValues());
    // Without a former person, all that stands here was typed before its CPF.
    if (former) {
      const left = copy(before);
      const fresh = copy(forms.get(next) ?? {});
      for (const place of [...others, ...Object.keys(typed)]) set(fresh, place, get(left, place));
      set(fresh, cpf, text);
      reset(fresh);
      for (const place of Object.keys(typed)) set(left, place, undefined);
      forms.set(former, left);
    }
    for (const field of besideCpf) {
      const { name } = field;
      const key = keyOf(field);
      // What is typed goes with the next CPF, so nothing remembered may take the place of a text that was deleted.
      if (!(name in typed) && !getValues(name)) setValue(name, (key && recall(key, next)) ?? '');
      // A postal code that stays keeps its address.
      if (getValues(name) === get(before, name)) {
        for (const place of filledBy(field)) setValue(place, get(before, place));
      }
    }
    beginAnew();
  };

  const finish = () => {
    finishedFor = whose();
    for (const [name, key] of early) {
      if (key && isAboutPerson(key)) MMKVAccessInterface.set(key, getValues(name), finishedFor);
    }
    // Whoever comes back and types another CPF has finished with this person.
    typed = {};
    settled = {};
    hasCpf = false;
    keep();
  };

  return {
    recall: (name, key) => typed[name] ?? settled[name] ?? recall(key, whose()),
    type: (name, key, value) => {
      if (name === cpf) {
        const next = markOf(value);
        if (next) changePerson(next, value);
        hasCpf ||= next !== undefined;
      } else if (!isCertain(name)) typed = { ...typed, [name]: key && isAboutPerson(key) ? value : undefined };
      if (!isCertain(name)) keep();
      if (key) remember(name, key, value);
    },
    forget: remember,
    openPage: (fields) => {
      const isOfCpf = hasPlace(fields, cpf);
      if (isOfCpf) besideCpf = fields.filter(isText);
      if (isOfCpf || !finishedFor) {
        for (const field of fields) early.set(field.name, keyOf(field));
      }
      if (!isOfCpf || !hasCpf) return;
      settled = { ...settled, ...typed };
      typed = {};
    },
    finishPage: (fields) => {
      if (hasPlace(fields, cpf)) finish();
    },
    isFinished: () => !person || (finishedFor !== undefined && finishedFor === markOf(getValues(cpf))),
    takeOver: (values) => {
      const text: unknown = get(values, cpf);
      const next = markOf(text);
      if (next) changePerson(next, text);
      reset({ ...getValues(), ...values });
      // The device remembers what was typed, not how a service repeats it.
      early.clear();
      finish();
      beginAnew();
    },
  };
};

const keyOf = (field: PaymentField) => ('MMKVKey' in field ? (field.MMKVKey as AutofillKey | undefined) : undefined);

/** The places that a field fills besides its own. */
const filledBy = (field: PaymentField) =>
  'fills' in field ? Object.values(field.fills as Record<string, string>) : [];

const hasPlace = (fields: PaymentField[], place: string) => fields.some(({ name }) => name === place);

const copy = (values: FieldValues) => JSON.parse(JSON.stringify(values)) as FieldValues;
