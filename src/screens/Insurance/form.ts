import { useState } from 'react';
import { type DefaultValues, useFormContext } from 'react-hook-form';

import type { ChosenPlan, InstallmentSuhai, QuotationData } from '@/api/insurance/quotations';
import type { TypedCard } from '@/components/forms/CardFields';
import { useAutoFillFormBirthday, useAutofillFormValues } from '@/hooks/autofill/useAutofillFormValues';
import { useUser } from '@/hooks/user/useUser';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { readAnswers } from './keptAnswers';

/** All that the questions and the purchase ask, as long as their stack is open. */
export type MultiInsuranceFormValues = {
  /** What was picked on the way. */
  context: {
    chosenPlan: ChosenPlan | null;
    /** The answers that it is offered for. */
    offeredFor: QuotationData | null;
    paymentMethod: 'CARTAO' | 'BOLETO' | null;
    chosenInstallment: InstallmentSuhai | null;
    /** It was ordered, or may have been: no step leads there again. */
    hasOrdered?: boolean;
  };
  /** The answers are whole: they have led to offers, or will. */
  isWhole?: boolean;
  /** What protects the vehicle already. The insurers are told of an insurance alone. */
  protection?: string;
  /** What the insurers are asked with. */
  data: QuotationData;
  /** As it was typed. It stays in this form alone, and goes with it. */
  creditCardData?: TypedCard;
};

export const NOTHING_CHOSEN: MultiInsuranceFormValues['context'] = {
  chosenPlan: null,
  offeredFor: null,
  paymentMethod: null,
  chosenInstallment: null,
};

export const useMultiInsuranceForm = () => useFormContext<MultiInsuranceFormValues>();

/** What the form begins with. Choices that nobody has made yet are left out: each question brings its own. */
export const useFirstValues = (): DefaultValues<MultiInsuranceFormValues> => {
  const { phone, email: ownEmail } = useUser().data.user;
  const { id, brand, manufacturerYear, modelYear } = useVehicle().data;
  const { fullName, email, cpf } = useAutofillFormValues();
  const [birthDate] = useAutoFillFormBirthday();
  const [values] = useState(() => {
    const { data: { user, vehicle, ...others } = {}, protection } = readAnswers(id) ?? {};
    const known = { phone, cpf, email: ownEmail || email };
    return {
      context: NOTHING_CHOSEN,
      protection,
      data: {
        ...others,
        user: { birthDate, name: fullName.trim(), ...user, ...known },
        vehicle: {
          brand,
          manufactureYear: manufacturerYear,
          modelYear,
          isNew: 'N' as const,
          ...vehicle,
          vehicleId: id,
        },
      },
    };
  });
  return values;
};
