import { use, useEffect, useState } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { FormMemory } from '@/components/forms/FormMemory';
import { FormStep } from '@/components/forms/FormStep';
import type { FieldOf, RowOf } from '@/components/forms/PaymentFormRenderer';
import { useFormValue } from '@/components/forms/useFormValue';
import { birthCityField, birthStateField, issueFields } from '@/components/loans/proposalFields';
import { keptOnPhones } from '@/platform/autofill/keptOnPhones';
import { BvBankMMKVKAutofillKeys } from '@/platform/autofill/keys';

import { useSimNavigation } from '../routes';
import { type SimProposalFormValues, useSimForm } from '../simForm';
import { citiesOf, SIM_LISTS } from './lists';

/** The identity card, and the person's place of birth. */
export const SimDocumentInfo = () => {
  const navigation = useSimNavigation();
  const { setValue } = useSimForm();
  const birthState = useFormValue<string>('user.birthState');
  // For a BV proposal, the person may have used their driver's licence. Then the device remembers its number and dates, and
  // these aren't valid for an RG.
  const { recall, type } = use(FormMemory);
  const [isRemembered] = useState(() => recall('user.document.code', keys.documentType) !== DRIVERS_LICENSE);
  useEffect(() => sendEvent('VISUALIZOU_DOCUMENTO_SIM'), []);

  const goOn = () => {
    // BV's form asks for either document, so it must know which one this was.
    if (isRemembered) type('user.document.code', keys.documentType, RG);
    navigation.navigate('SimPersonalAddress');
  };

  const fields: RowOf<SimProposalFormValues>[] = [
    ...(isRemembered ? DOCUMENT : DOCUMENT.map(forgotten)),
    {
      _type: 'servedSelect',
      ...birthStateField,
      from: SIM_LISTS.states,
      onValueChange: () => setValue('user.birthCity', null),
    },
    { ...birthCityField, from: birthState ? citiesOf(birthState) : undefined },
  ];
  return (
    <FormStep step={2} totalSteps={4} title="Sobre seu documento de identidade (RG)" fields={fields} onNext={goOn} />
  );
};

const keys = BvBankMMKVKAutofillKeys.proposalPersonalInformation;
const RG = 1;
const DRIVERS_LICENSE = 2;

const DOCUMENT: FieldOf<SimProposalFormValues>[] = [
  {
    _type: 'input',
    name: 'user.document.number',
    type: 'rg',
    label: 'Qual é o número do seu RG?',
    placeholder: 'Ex: 18.188.188-18',
    required: true,
    MMKVKey: keptOnPhones(keys.documentNumber),
  },
  ...issueFields(SIM_LISTS.states),
];

const forgotten = (field: FieldOf<SimProposalFormValues>) => ({ ...field, MMKVKey: undefined });
