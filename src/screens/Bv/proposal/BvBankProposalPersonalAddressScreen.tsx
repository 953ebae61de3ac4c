import { FormStep } from '@/components/forms/FormStep';
import type { RowOf } from '@/components/forms/PaymentFormRenderer';
import { addressFields } from '@/components/loans/proposalFields';
import { BvBankMMKVKAutofillKeys } from '@/platform/autofill/keys';

import type { BvFormValues } from '../bvForm';
import { useBvNavigation } from '../routes';

export const BvBankProposalPersonalAddressScreen = () => {
  const navigation = useBvNavigation();
  return (
    <FormStep
      title="Seu endereço"
      fields={fields}
      onNext={() => navigation.navigate('BvBankProposalBankDetailsScreen')}
    />
  );
};

const { zipcode, street, number, neighborhood, city } = addressFields;

const fields: RowOf<BvFormValues>[] = [
  { ...zipcode, answerName: 'user.address.rawViaCep' },
  street,
  number,
  {
    _type: 'input',
    name: 'user.address.complement',
    label: 'Complemento',
    placeholder: 'Ex: Apto 44',
    MMKVKey: BvBankMMKVKAutofillKeys.proposalPersonalInformation.address.complement,
  },
  neighborhood,
  city,
];
