import { justosClient } from '@/api/insurance/justos';
import { AddressPostalCode } from '@/components/forms/AddressPostalCode';
import { FormStep } from '@/components/forms/FormStep';
import type { RowOf } from '@/components/forms/PaymentFormRenderer';
import { Loader } from '@/components/loaders/Loader';
import { useUser } from '@/hooks/user/useUser';
import { MMKVAutoFillKeys } from '@/platform/autofill/keys';
import { formatCpf } from '@/utils/documents';
import { encodeByPattern } from '@/utils/masks/encodeByPattern';
import { isFullName, tidyName } from '@/utils/names';

import { type JustosFormValues, useJustosForm } from '../form';
import { useJustosNavigation } from '../routes';
import { useSendStep, useTellStep } from './useStep';

/** The data of the person who wants a price. Each time that they are sent, Justos starts a new quotation. */
export const JustosPersonalInfo = () => {
  const navigation = useJustosNavigation();
  const { getValues } = useJustosForm();
  const { phone = '' } = useUser().data.user;
  const { sendStep, isSending } = useSendStep('person');
  useTellStep('Dados pessoais');

  const send = async () => {
    const { cep, cpf, name, email } = getValues();
    const user = { cep: encodeByPattern(cep, '99999-999'), cpf: formatCpf(cpf), email, name: tidyName(name), phone };
    return (await justosClient.createUserTokenQuotation(user)).token;
  };

  return (
    <FormStep
      step={1}
      totalSteps={6}
      title="Conte mais sobre você"
      subtitle="Confira e preencha suas informações pessoais."
      fixedButton
      fields={fields}
      onNext={() => sendStep(send, () => navigation.navigate('JustosVehicleInformation'))}
    >
      <Loader visible={isSending} />
    </FormStep>
  );
};

const text = { _type: 'input', shouldNotValidateWhileTyping: true } as const;

const fields: RowOf<JustosFormValues>[] = [
  {
    _type: 'custom',
    isTextField: true,
    name: 'cep',
    Component: AddressPostalCode,
    label: 'Qual é o CEP da sua residência?',
    placeholder: 'Insira seu CEP',
    required: true,
    rules: { required: 'Insira seu CEP' },
    validateMessage: 'Não foi possível encontrar seu endereço',
    // Justos finds the address itself, but refuses a code that doesn't exist.
    needsAddress: true,
    fills: {},
    MMKVKey: MMKVAutoFillKeys.zipCode,
  },
  {
    ...text,
    name: 'name',
    label: 'Qual seu nome completo?',
    placeholder: 'Nome completo',
    required: 'Insira seu nome completo',
    validate: isFullName,
    validateMessage: 'Insira seu nome completo',
    autoComplete: 'name',
    MMKVKey: MMKVAutoFillKeys.fullName,
  },
  {
    ...text,
    name: 'cpf',
    type: 'cpf',
    label: 'Qual é seu CPF?',
    placeholder: 'CPF',
    required: 'Insira um CPF válido',
    validateMessage: 'Insira um CPF válido',
  },
  {
    ...text,
    name: 'email',
    type: 'email',
    label: 'Qual é seu e-mail?',
    placeholder: 'Email',
    required: 'Insira seu e-mail',
    validateMessage: 'Insira um e-mail válido',
    autoCapitalize: 'none',
    autoComplete: 'email',
    MMKVKey: MMKVAutoFillKeys.email,
  },
];
