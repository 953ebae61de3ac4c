import { useEffect } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { FormStep } from '@/components/forms/FormStep';
import type { PaymentFormRow } from '@/components/forms/PaymentFormRenderer';
import { keptOnPhones } from '@/platform/autofill/keptOnPhones';
import { EmprestimoSimMMKVKAutofillKeys } from '@/platform/autofill/keys';

import { useSimNavigation } from '../routes';
import { SIM_LISTS } from './lists';

/** Where the money goes. */
export const SimBankAccountInfo = () => {
  const navigation = useSimNavigation();
  useEffect(() => sendEvent('VISUALIZOU_DADOS_BANCARIOS_SIM'), []);

  return (
    <FormStep
      step={3}
      totalSteps={4}
      title="Dados bancários para recebimento do dinheiro"
      fixedButton
      fields={fields}
      onNext={() => navigation.navigate('SimConfirmData')}
    />
  );
};

const keys = EmprestimoSimMMKVKAutofillKeys.proposalBankDetails;
const digits = { _type: 'input', type: 'only-numbers', required: true } as const;

const fields: PaymentFormRow[] = [
  {
    _type: 'servedSelect',
    name: 'bank.bank',
    label: 'Qual é o seu banco?',
    placeholder: 'Escolha uma opção',
    searchLabel: 'Pesquise seu banco',
    searchPlaceholder: 'Ex: Itaú',
    from: SIM_LISTS.banks,
    required: true,
    validateMessage: 'Escolha um banco',
    MMKVKey: keptOnPhones(keys.bank),
  },
  {
    ...digits,
    name: 'bank.agency',
    label: 'Qual é o número da agência?',
    placeholder: 'Ex: 1878',
    maxLength: 4,
    MMKVKey: keptOnPhones(keys.agency),
  },
  [
    {
      ...digits,
      name: 'bank.account',
      label: 'Qual é o número da conta?',
      placeholder: 'Ex: 1881018',
      maxLength: 20,
      flex: 5,
      MMKVKey: keptOnPhones(keys.account),
    },
    {
      ...digits,
      name: 'bank.accountDigit',
      label: 'Dígito',
      placeholder: 'Ex: 8',
      maxLength: 1,
      flex: 2,
      MMKVKey: keptOnPhones(keys.accountDigit),
    },
  ],
];
