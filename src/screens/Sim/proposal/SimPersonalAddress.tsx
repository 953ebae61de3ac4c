import { useEffect } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { AddressPostalCode } from '@/components/forms/AddressPostalCode';
import { FormStep } from '@/components/forms/FormStep';
import { houseNumberField } from '@/components/forms/houseNumberField';
import type { PaymentFormRow } from '@/components/forms/PaymentFormRenderer';
import { BvBankMMKVKAutofillKeys } from '@/platform/autofill/keys';

import { useSimNavigation } from '../routes';

export const SimPersonalAddress = () => {
  const navigation = useSimNavigation();
  useEffect(() => sendEvent('VISUALIZOU_ENDERECO_SIM'), []);

  return <FormStep title="Seu endereço" fields={fields} onNext={() => navigation.navigate('SimBankAccountInfo')} />;
};

const keys = BvBankMMKVKAutofillKeys.proposalPersonalInformation.address;
const text = { _type: 'input', required: true } as const;

const fields: PaymentFormRow[] = [
  {
    _type: 'custom',
    name: 'user.address.zipcode',
    isTextField: true,
    Component: AddressPostalCode,
    label: 'Qual é o CEP?',
    placeholder: 'Ex: 24000-000',
    required: true,
    // Only the lookup knows the state.
    needsAddress: true,
    shouldNotValidateWhileTyping: true,
    fills: {
      logradouro: 'user.address.address',
      localidade: 'user.address.city',
      bairro: 'user.address.neighborhood',
      uf: 'user.address.state',
    },
    MMKVKey: keys.zipcode,
  },
  {
    ...text,
    name: 'user.address.address',
    label: 'Qual é a rua ou avenida?',
    placeholder: 'Ex: Av. das Palmeiras',
    MMKVKey: keys.street,
  },
  {
    ...text,
    name: 'user.address.number',
    label: 'Qual é o Número?',
    placeholder: 'Ex: 156',
    ...houseNumberField,
    MMKVKey: keys.number,
  },
  {
    ...text,
    name: 'user.address.neighborhood',
    label: 'Qual é o bairro?',
    placeholder: 'Ex: Jardim Mutondo',
    MMKVKey: keys.neighborhood,
  },
  {
    ...text,
    name: 'user.address.city',
    label: 'Qual é a cidade?',
    placeholder: 'Ex: São Gonçalo',
    MMKVKey: keys.city,
  },
];
