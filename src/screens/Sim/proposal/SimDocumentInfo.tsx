import { useEffect } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { FormStep } from '@/components/forms/FormStep';
import type { PaymentFormRow } from '@/components/forms/PaymentFormRenderer';
import { useFormValue } from '@/components/forms/useFormValue';
import { birthCityField, birthStateField, issueFields } from '@/components/loans/proposalFields';
import { keptOnPhones } from '@/platform/autofill/keptOnPhones';
import { BvBankMMKVKAutofillKeys } from '@/platform/autofill/keys';

import { useSimNavigation } from '../routes';
import { useSimForm } from '../simForm';
import { citiesOf, SIM_LISTS } from './lists';

/** The identity card, and where the person was born. */
export const SimDocumentInfo = () => {
  const navigation = useSimNavigation();
  const { setValue } = useSimForm();
  const birthState = useFormValue<string>('user.birthState');
  useEffect(() => sendEvent('VISUALIZOU_DOCUMENTO_SIM'), []);

  return (
    <FormStep
      step={2}
      totalSteps={4}
      title="Sobre seu documento de identidade (RG)"
      fields={fieldsOf(birthState, () => setValue('user.birthCity', null))}
      onNext={() => navigation.navigate('SimPersonalAddress')}
    />
  );
};

const fieldsOf = (birthState: string | null | undefined, resetBirthCity: () => void): PaymentFormRow[] => [
  {
    _type: 'input',
    name: 'user.document.number',
    type: 'rg',
    label: 'Qual é o número do seu RG?',
    placeholder: 'Ex: 18.188.188-18',
    required: true,
    MMKVKey: keptOnPhones(BvBankMMKVKAutofillKeys.proposalPersonalInformation.documentNumber),
  },
  ...issueFields(SIM_LISTS.states),
  { _type: 'servedSelect', ...birthStateField, from: SIM_LISTS.states, onValueChange: resetBirthCity },
  { ...birthCityField, from: birthState ? citiesOf(birthState) : undefined },
];
