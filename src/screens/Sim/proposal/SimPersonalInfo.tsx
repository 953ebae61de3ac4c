import { useEffect } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { FormStep } from '@/components/forms/FormStep';
import type { PaymentFormRow } from '@/components/forms/PaymentFormRenderer';
import { keptOnPhones } from '@/platform/autofill/keptOnPhones';
import { BvBankMMKVKAutofillKeys, EmprestimoSimMMKVKAutofillKeys } from '@/platform/autofill/keys';
import { defaultDropDownItem } from '@/utils/dropdownItem';

import { useSimNavigation } from '../routes';
import { SIM_LISTS } from './lists';

/** What SIM asks beyond the simulation. */
export const SimPersonalInfo = () => {
  const navigation = useSimNavigation();
  useEffect(() => sendEvent('VISUALIZOU_DADOS_PESSOAIS_SIM'), []);

  return (
    <FormStep
      step={1}
      totalSteps={4}
      title="Queremos saber um pouco mais sobre você"
      subtitle="Confira e preencha suas informações pessoais."
      fields={fields}
      onNext={() => navigation.navigate('SimDocumentInfo')}
    />
  );
};

const shared = BvBankMMKVKAutofillKeys.proposalPersonalInformation;
const own = EmprestimoSimMMKVKAutofillKeys.proposalPersonalInformation;
const required = { required: true, validateMessage: 'Esse campo é obrigatório' } as const;

const fields: PaymentFormRow[] = [
  {
    _type: 'input',
    name: 'user.motherName',
    label: 'Qual é o nome completo da sua mãe?',
    placeholder: 'Ex: Lina Beatriz Corvale',
    required: true,
    MMKVKey: shared.motherName,
  },
  {
    _type: 'dropdown',
    name: 'user.gender',
    label: 'Qual é seu gênero?',
    options: [
      ...defaultDropDownItem('Selecione uma opção'),
      { label: 'Masc', value: 'M' },
      { label: 'Fem', value: 'F' },
    ],
    ...required,
    MMKVKey: shared.biologicalSex,
  },
  {
    _type: 'servedSelect',
    name: 'user.maritalStatus',
    label: 'Qual é seu estado civil?',
    placeholder: 'Escolha um estado civil',
    from: SIM_LISTS.maritalStatus,
    isShort: true,
    ...required,
    MMKVKey: own.maritalStatus,
  },
  {
    _type: 'servedSelect',
    name: 'user.profession',
    label: 'Qual é sua profissão atual?',
    placeholder: 'Escolha uma profissão',
    searchLabel: 'Pesquise sua profissão',
    searchPlaceholder: 'ex: Advogado',
    from: SIM_LISTS.professions,
    ...required,
    MMKVKey: own.profession,
  },
  {
    _type: 'input',
    name: 'user.equityValue',
    type: 'money',
    label: 'Qual é o valor total do seu patrimônio?',
    placeholder: 'R$ 1.000,00',
    required: true,
    MMKVKey: keptOnPhones(shared.totalAssets),
  },
];
