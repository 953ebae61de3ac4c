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
  /** What Justos gave for these answers. It stays in this form alone, and goes with it. */
  token?: string;
  /** A choice that hangs on another is `null` once that has changed. */
  vehicle: { [Field in 'brand' | 'model' | 'fuel']?: JustosFipeVehicle[Field] | null };
  /** The relation to the vehicle's owner. Only the person needs to know what follows from it. */
  ownerRelationship?: string;
  questions: JustosQuestions;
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
    vehicle: {},
    questions: {},
  }));
  return values;
};
