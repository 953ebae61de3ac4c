import { useState } from 'react';
import { type DefaultValues, useFormContext } from 'react-hook-form';

import type { ChosenPlan, InstallmentSuhai, QuotationData } from '@/api/insurance/quotations';
import type { TypedCard } from '@/components/forms/CardFields';
import { useAutoFillFormBirthday, useAutofillFormValues } from '@/hooks/autofill/useAutofillFormValues';
import { useUser } from '@/hooks/user/useUser';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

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

/** What the form begins with. Choices are left out: each question brings its own. */
export const useFirstValues = (): DefaultValues<MultiInsuranceFormValues> => {
  const { phone, email: ownEmail } = useUser().data.user;
  const { id, brand, manufacturerYear, modelYear } = useVehicle().data;
  const { fullName, email, cpf } = useAutofillFormValues();
  const [birthDate] = useAutoFillFormBirthday();
  const [values] = useState(() => ({
    context: NOTHING_CHOSEN,
    data: {
      user: { phone, cpf, birthDate, email: ownEmail || email, name: fullName.trim() },
      vehicle: { vehicleId: id, brand, manufactureYear: manufacturerYear, modelYear, isNew: 'N' as const },
    },
  }));
  return values;
};
