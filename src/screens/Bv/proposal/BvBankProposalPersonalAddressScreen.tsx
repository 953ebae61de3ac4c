import { FormStep } from '@/components/forms/FormStep';
import type { PaymentFormRow } from '@/components/forms/PaymentFormRenderer';
import { useFormValue } from '@/components/forms/useFormValue';
import { addressFields } from '@/components/loans/proposalFields';
import { useViaCep } from '@/hooks/postalCode/useViaCep';
import { BvBankMMKVKAutofillKeys } from '@/platform/autofill/keys';

import { useBvForm } from '../bvForm';
import { useBvNavigation } from '../routes';

export const BvBankProposalPersonalAddressScreen = () => {
  const navigation = useBvNavigation();
  const { setValue } = useBvForm();
  const found = useViaCep(useFormValue<string>('user.address.zipcode')).data?.data;
  return (
    <FormStep
      title="Seu endereço"
      fields={fields}
      onNext={() => {
        setValue('user.address.rawViaCep', found);
        navigation.navigate('BvBankProposalBankDetailsScreen');
      }}
    />
  );
};

const { zipcode, street, number, neighborhood, city } = addressFields;

const fields: PaymentFormRow[] = [
  zipcode,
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
