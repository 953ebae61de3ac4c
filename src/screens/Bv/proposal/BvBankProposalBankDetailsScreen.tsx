import { FormStep } from '@/components/forms/FormStep';
import type { RowOf } from '@/components/forms/PaymentFormRenderer';
import { bankFieldsOf } from '@/components/loans/proposalFields';
import { keptOnPhones } from '@/platform/autofill/keptOnPhones';
import { BvBankMMKVKAutofillKeys } from '@/platform/autofill/keys';
import { defaultDropDownItem } from '@/utils/dropdownItem';

import type { BvFormValues } from '../bvForm';
import { BV_LISTS } from '../lists';
import { useBvNavigation } from '../routes';

/** The bank account for the money. */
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

const { bank, agency, agencyDigit, account, accountDigit } = bankFieldsOf(keys);

const fields: RowOf<BvFormValues>[] = [
  { ...bank, placeholder: 'Escolha um banco', from: BV_LISTS.banks },
  agency,
  { ...agencyDigit, label: 'Dígito da agência', disclaimer: 'Deixe em branco se a agência não tiver.' },
  account,
  { ...accountDigit, label: 'Dígito da conta' },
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
