import { useState } from 'react';
import { type DefaultValues, useForm, useFormContext } from 'react-hook-form';

import type { ChosenPlan, InstallmentSuhai, QuotationData } from '@/api/insurance/quotations';
import type { TypedCard } from '@/components/forms/CardFields';
import { cpfOf, findPersonOf } from '@/hooks/autofill/personOfForm';
import { recall } from '@/hooks/autofill/recall';
import { useUser } from '@/hooks/user/useUser';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { MMKVAutoFillKeys } from '@/platform/autofill/keys';

import { readAnswers } from './keptAnswers';

/** All answers for the quotation and the purchase, kept while the stack is open. */
export type MultiInsuranceFormValues = {
  /** The person's choices on the way. */
  context: {
    chosenPlan: ChosenPlan | null;
    /** The answers on which the plan's offer is based. */
    offeredFor: QuotationData | null;
    paymentMethod: 'CARTAO' | 'BOLETO' | null;
    chosenInstallment: InstallmentSuhai | null;
    /** The insurance was ordered, or may have been. The steps of the purchase don't open again. */
    hasOrdered?: boolean;
  };
  /** True if all questions are answered. The insurers have been asked, or will be. */
  isWhole?: boolean;
  /** The vehicle's present protection. The insurers only get it if it is an insurance. */
  protection?: string;
  /** The data for the insurers. */
  data: QuotationData;
  /** The card as typed. It is only in this form and is lost with it. */
  creditCardData?: TypedCard;
};

export const NOTHING_CHOSEN: MultiInsuranceFormValues['context'] = {
  chosenPlan: null,
  offeredFor: null,
  paymentMethod: null,
  chosenInstallment: null,
};

export const useMultiInsuranceForm = () => useFormContext<MultiInsuranceFormValues>();

/** The form, and for whom it opens. Its first values contain no choices, because each question sets its own. */
export const useNewInsuranceForm = () => {
  const { phone, email: ownEmail } = useUser().data.user;
  const { id, brand, manufacturerYear, modelYear } = useVehicle().data;
  const [{ person, defaultValues }] = useState(() => {
    const { data: { user, vehicle, ...data } = {}, protection, of } = readAnswers(id) ?? {};
    const last = findPersonOf('suhai');
    const whose = of?.user ?? last.of;
    const email = ownEmail || user?.email || String(recall(MMKVAutoFillKeys.email, whose) ?? '');
    const values: DefaultValues<MultiInsuranceFormValues> = {
      context: NOTHING_CHOSEN,
      protection,
      data: {
        ...data,
        // The fields of the name and the birth date remember by themselves whose these are, also on a page that was left.
        user: { ...user, cpf: user?.cpf || cpfOf(whose), name: undefined, birthDate: undefined, phone, email },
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
    // What was typed last may be for somebody else, about another vehicle.
    return { person: last.of === whose ? last : { form: last.form, of: whose, typed: {} }, defaultValues: values };
  });
  const others = [...NOT_OF_USER, ...(ownEmail ? (['data.user.email'] as const) : [])];
  return { form: useForm<MultiInsuranceFormValues>({ defaultValues }), person, others };
};

/** The account's phone number, and the place where the vehicle is at night, without the number of the house. */
const NOT_OF_USER = [
  'data.user.phone',
  ...(['cep', 'street', 'neighborhood', 'city', 'state'] as const).map((name) => `data.user.address.${name}` as const),
  'data.mainDriver',
  'data.vehicle',
  'data.currentInsurance',
  'protection',
  'isWhole',
  'context',
] as const;
