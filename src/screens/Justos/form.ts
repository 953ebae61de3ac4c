import { useState } from 'react';
import { type DefaultValues, useFormContext } from 'react-hook-form';

import type { JustosFipeVehicle, JustosQuestions } from '@/api/insurance/justos';
import { useAutofillFormValues, useAutoFillZipCode } from '@/hooks/autofill/useAutofillFormValues';
import { useUser } from '@/hooks/user/useUser';

/** All that Justos asks before it names a price, as long as its stack is open. */
export type JustosFormValues = {
  cep: string;
  cpf: string;
  name: string;
  email: string;
  /** What Justos gave for the answers of who asks. It stays in this form alone, and goes with it. */
  token?: string;
  /** What Justos has been told by that token, as `toText` has it. An answer that has changed since is told anew. */
  told: Partial<Record<Told, string>>;
  /** A choice that hangs on another is `null` once that has changed. */
  vehicle: { [Field in 'brand' | 'model' | 'fuel']?: JustosFipeVehicle[Field] | null };
  /** The relation to the vehicle's owner. Only the person needs to know what follows from it. */
  ownerRelationship?: string;
  questions: JustosQuestions;
};

/** What is told at once: who asks, which version the vehicle is, and the questions about both. */
export type Told = 'person' | 'vehicle' | 'questions';

export const toText = (told: Told, { cep, cpf, name, email, vehicle, questions }: JustosFormValues) => {
  const { brand, model, fuel } = vehicle;
  return JSON.stringify({ person: [cep, cpf, name, email], vehicle: [brand, model, fuel], questions }[told]);
};

export const useJustosForm = () => useFormContext<JustosFormValues>();

/** What the form begins with. Choices are left out: each field brings its own. */
export const useFirstValues = (): DefaultValues<JustosFormValues> => {
  const { email: ownEmail } = useUser().data.user;
  const { fullName, email, cpf } = useAutofillFormValues();
  const [cep] = useAutoFillZipCode();
  const [values] = useState(() => ({
    cep,
    cpf,
    name: fullName.trim(),
    email: ownEmail || email,
    told: {},
    vehicle: {},
    questions: {},
  }));
  return values;
};
