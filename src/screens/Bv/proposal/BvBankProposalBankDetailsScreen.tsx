import { FormStep } from '@/components/forms/FormStep';
import type { PaymentFormRow } from '@/components/forms/PaymentFormRenderer';
import { bankFields } from '@/components/loans/proposalFields';
import { keptOnPhones } from '@/platform/autofill/keptOnPhones';
import { BvBankMMKVKAutofillKeys } from '@/platform/autofill/keys';
import { defaultDropDownItem } from '@/utils/dropdownItem';

import { BV_LISTS } from '../lists';
import { useBvNavigation } from '../routes';

/** Where the money goes. */
export const BvBankProposalBankDetailsScreen = () => {
  const navigation = useBvNavigation();
  return (
    <FormStep
      title="Dados bancários para recebimento"
      fields={fields}
      onNext={() => navigation.navigate('BvBankProposalConfirmationScreen')}
    />
  );
};

const keys = BvBankMMKVKAutofillKeys.proposalBankDetails;

const fields: PaymentFormRow[] = [
  {
    ...bankFields.bank,
    placeholder: 'Escolha um banco',
    from: BV_LISTS.banks,
    MMKVKey: keptOnPhones(keys.bank),
  },
  { ...bankFields.agency, MMKVKey: keptOnPhones(keys.agency) },
  {
    ...bankFields.agencyDigit,
    label: 'Dígito da agência',
    disclaimer: 'Deixe em branco se a agência não tiver.',
    MMKVKey: keptOnPhones(keys.agencyDigit),
  },
  { ...bankFields.account, MMKVKey: keptOnPhones(keys.account) },
  { ...bankFields.accountDigit, label: 'Dígito da conta', MMKVKey: keptOnPhones(keys.accountDigit) },
  {
    _type: 'dropdown',
    name: 'bank.accountType',
    label: 'Qual é o tipo da conta?',
    options: [
      ...defaultDropDownItem('Selecione'),
      { label: 'Corrente', value: 'Corrente' },
      { label: 'Poupança', value: 'Poupança' },
    ],
    required: true,
    validateMessage: 'Selecione o tipo da conta',
    MMKVKey: keptOnPhones(keys.accountType),
  },
];
