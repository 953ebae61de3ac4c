import { useEffect, useState } from 'react';
import { useForm, useFormContext } from 'react-hook-form';

import type { JustosFipeVehicle, JustosQuestions } from '@/api/insurance/justos';
import { cpfOf, findPersonOf } from '@/hooks/autofill/personOfForm';
import { keptAnswers } from '@/platform/autofill/keptAnswers';
import { markOf } from '@/platform/autofill/markOf';

/** The answers that Justos needs to calculate a price, kept while the stack is open. */
export type JustosFormValues = {
  cep: string;
  cpf: string;
  name: string;
  email: string;
  /** Justos's token for the person's data. It is only in this form and is lost with it. */
  token?: string;
  /** The answers that were sent with this token, as texts from `toText`. If an answer changes, it is sent again. */
  told: Partial<Record<Told, string>>;
  /** A choice becomes `null` if the choice on which it depends changes. */
  vehicle: { [Field in 'brand' | 'model' | 'fuel']?: JustosFipeVehicle[Field] | null };
  /** The relation to the vehicle's owner. It is optional. */
  ownerRelationship?: string;
  questions: JustosQuestions;
};

/** The groups of answers that are sent together: the person, the vehicle's version, and the questions. */
export type Told = 'person' | 'vehicle' | 'questions';

export const toText = (told: Told, { cep, cpf, name, email, vehicle, questions }: JustosFormValues) => {
  const { brand, model, fuel } = vehicle;
  return JSON.stringify({ person: [cep, cpf, name, email], vehicle: [brand, model, fuel], questions }[told]);
};

export const useJustosForm = () => useFormContext<JustosFormValues>();

/** The questions are about the driver as much as about the vehicle. `of` is the driver's mark. */
const kept = keptAnswers<{ of: string; questions: JustosQuestions }>('session.justos.answers');

/** Creates the form, and says for whom it opens. Its first values contain no choices, because each field sets its own. */
export const useNewJustosForm = (vehicleId: number) => {
  const [person] = useState(() => findPersonOf('justos'));
  const [defaultValues] = useState(() => {
    const { of, questions } = kept.read(vehicleId) ?? {};
    return {
      cep: '',
      cpf: cpfOf(person.of),
      name: '',
      email: '',
      told: {},
      vehicle: {},
      questions: (of === person.of && questions) || {},
    };
  });
  const form = useForm<JustosFormValues>({ defaultValues });
  const { subscribe } = form;
  useEffect(
    () =>
      subscribe({
        formState: { values: true },
        callback: ({ values: { cpf, questions } }) => {
          const of = markOf(cpf);
          if (of) kept.keep(vehicleId, { of, questions });
        },
      }),
    [subscribe, vehicleId],
  );
  return { form, person };
};
