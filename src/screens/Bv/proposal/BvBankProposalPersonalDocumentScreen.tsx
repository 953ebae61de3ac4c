import { FormStep } from '@/components/forms/FormStep';
import type { RowOf } from '@/components/forms/PaymentFormRenderer';
import { useFormValue } from '@/components/forms/useFormValue';
import { birthCityField, birthStateField, issueFields, neededChoice } from '@/components/loans/proposalFields';
import { keptOnPhones } from '@/platform/autofill/keptOnPhones';
import { BvBankMMKVKAutofillKeys } from '@/platform/autofill/keys';
import { defaultDropDownItem } from '@/utils/dropdownItem';
import { onlyDigits } from '@/utils/phone';
import { states } from '@/utils/states';

import { type BvFormValues, useBvForm } from '../bvForm';
import { BV_LISTS, citiesOf } from '../lists';
import { useBvNavigation } from '../routes';

/** The identity document, and the person's place of birth. */
export const BvBankProposalPersonalDocumentScreen = () => {
  const navigation = useBvNavigation();
  return (
    <FormStep
      title="Seu documento pessoal"
      fields={useFields()}
      onNext={() => navigation.navigate('BvBankProposalPersonalAddressScreen')}
    />
  );
};

const RG = 1;
const CNH = 2;

const useFields = (): RowOf<BvFormValues>[] => {
  const { setValue } = useBvForm();
  const isRg = useFormValue<number>('user.document.code') === RG;
  const birthState = useFormValue<string>('user.birthState');

  /** Clears the data of the other document. */
  const dropDocument = () => {
    for (const name of OF_DOCUMENT) setValue(`user.document.${name}`, null);
  };

  return [
    {
      _type: 'dropdown',
      name: 'user.document.code',
      label: 'Qual é o seu tipo de documento?',
      options: [...defaultDropDownItem('Selecione'), { label: 'RG', value: RG }, { label: 'CNH', value: CNH }],
      ...neededChoice,
      onValueChange: dropDocument,
      MMKVKey: keys.documentType,
    },
    {
      _type: 'input',
      name: 'user.document.number',
      type: isRg ? 'rg' : 'cnh',
      label: 'Qual é o número do documento?',
      placeholder: isRg ? 'Ex: 181881881' : 'Ex: 01234567890',
      transformValue: onlyDigits,
      required: true,
      MMKVKey: keptOnPhones(keys.documentNumber),
    },
    ...issueFields(BV_LISTS.states),
    {
      _type: 'servedSelect',
      isShort: true,
      name: 'user.nationality',
      label: 'Qual sua nacionalidade?',
      placeholder: 'Escolha sua nacionalidade',
      from: BV_LISTS.nationalities,
      ...neededChoice,
      MMKVKey: keys.birthCountry,
    },
    {
      _type: 'searchableSelect',
      ...birthStateField,
      options: STATES,
      onValueChange: () => setValue('user.birthCity', null),
    },
    { ...birthCityField, from: birthState ? citiesOf(birthState) : undefined },
  ];
};

const keys = BvBankMMKVKAutofillKeys.proposalPersonalInformation;

const OF_DOCUMENT = ['number', 'dateIssue', 'federationUnitIssue', 'nameIssuingAgency'] as const;

const STATES = states.map(({ label, value }) => ({ label: label.toUpperCase(), value }));
