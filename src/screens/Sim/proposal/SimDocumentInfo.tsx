import { useEffect } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { pastDateField } from '@/components/forms/dateFields';
import { FormStep } from '@/components/forms/FormStep';
import type { PaymentFormRow } from '@/components/forms/PaymentFormRenderer';
import { useFormValue } from '@/components/forms/useFormValue';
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

const keys = BvBankMMKVKAutofillKeys.proposalPersonalInformation;

const state = {
  _type: 'servedSelect',
  placeholder: 'Selecione um Estado',
  searchLabel: 'Pesquise o estado',
  searchPlaceholder: 'ex: Sao Paulo',
  from: SIM_LISTS.states,
  required: true,
} as const;

const fieldsOf = (birthState: string | null | undefined, resetBirthCity: () => void): PaymentFormRow[] => [
  {
    _type: 'input',
    name: 'user.document.number',
    type: 'rg',
    label: 'Qual é o número do seu RG?',
    placeholder: 'Ex: 18.188.188-18',
    required: true,
    MMKVKey: keptOnPhones(keys.documentNumber),
  },
  {
    _type: 'input',
    name: 'user.document.dateIssue',
    label: 'Quando foi emitido o documento?',
    placeholder: 'Ex: 18/04/2016',
    required: true,
    ...pastDateField,
    MMKVKey: keys.documentIssueDate,
  },
  {
    ...state,
    name: 'user.document.federationUnitIssue',
    label: 'Em qual estado foi emitido?',
    MMKVKey: keys.documentIssueState,
  },
  {
    _type: 'input',
    name: 'user.document.nameIssuingAgency',
    label: 'Qual é o órgão emissor?',
    placeholder: 'Ex: SSP',
    autoCapitalize: 'characters',
    required: true,
    MMKVKey: keys.nameIssuingAgency,
  },
  {
    ...state,
    name: 'user.birthState',
    label: 'Em qual estado você nasceu?',
    validateMessage: 'Esse campo é obrigatório',
    onValueChange: resetBirthCity,
    MMKVKey: keys.birthState,
  },
  {
    _type: 'servedSelect',
    name: 'user.birthCity',
    label: 'Em qual cidade você nasceu?',
    placeholder: 'Selecione uma cidade',
    searchLabel: 'Pesquise uma cidade',
    from: birthState ? citiesOf(birthState) : undefined,
    required: true,
    validateMessage: 'Esse campo é obrigatório',
    MMKVKey: keys.birthCity,
  },
];
