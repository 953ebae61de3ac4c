import { FormStep } from '@/components/forms/FormStep';
import { houseNumberField } from '@/components/forms/houseNumberField';
import type { RowOf } from '@/components/forms/PaymentFormRenderer';
import { useUser } from '@/hooks/user/useUser';
import { MMKVAutoFillKeys } from '@/platform/autofill/keys';
import { defaultDropDownItem } from '@/utils/dropdownItem';

import { type MultiInsuranceFormValues, useMultiInsuranceForm } from '../../form';
import { keepTyped } from '../../keptAnswers';
import { useInsuranceNavigation } from '../../routes';
import { useKeep } from '../../useKeep';

/**
 * The insurer needs the whole address. The quotation only needed the postal code. Boletos come by e-mail, so people without
 * a saved e-mail address give it here.
 */
export const MultiInsuranceCompleteAddressInfoSuhaiPartner = () => {
  const navigation = useInsuranceNavigation();
  const { getValues, setValue } = useMultiInsuranceForm();
  const { email } = useUser().data.user;
  useKeep(keepTyped);
  const goOn = () => {
    setValue('data.user.address.cep', String(getValues('data.vehicle.cep')));
    navigation.navigate('SelectPaymentMethod');
  };
  return (
    <FormStep
      headerTitle="Contratar seguro"
      title="Precisamos saber seu endereço"
      fields={email ? fields : [...fields, emailField]}
      onNext={goOn}
    />
  );
};

const STATES = 'SP RJ MG PR SC AC AL AP AM BA CE DF ES GO MA MT MS PA PB PE PI RN RS RO RR SE TO';

const text = { _type: 'input', type: 'no-mask', required: true } as const;

const fields: RowOf<MultiInsuranceFormValues>[] = [
  {
    _type: 'input',
    name: 'data.vehicle.cep',
    type: 'zip-code',
    label: 'Qual é o CEP?',
    placeholder: 'Ex: 24000-000',
    required: true,
    validate: (cep: string) => /^\d{8}$/.test(cep),
    validateMessage: 'CEP inválido',
    shouldNotValidateWhileTyping: true,
  },
  {
    _type: 'dropdown',
    name: 'data.user.address.state',
    label: 'Qual é o estado?',
    options: [
      ...defaultDropDownItem('Escolha o estado'),
      ...STATES.split(' ').map((state) => ({ label: state, value: state })),
    ],
    required: true,
    validateMessage: 'Selecione um estado',
  },
  {
    ...text,
    name: 'data.user.address.street',
    label: 'Qual é a rua ou avenida?',
    placeholder: 'Ex: Av. das Palmeiras',
  },
  { ...text, name: 'data.user.address.neighborhood', label: 'Qual é o bairro?', placeholder: 'Ex: Jardim Mutondo' },
  { ...text, name: 'data.user.address.city', label: 'Qual é a cidade?', placeholder: 'Ex: São Gonçalo' },
  [
    {
      ...text,
      name: 'data.user.address.number',
      label: 'Qual é o Número?',
      placeholder: 'Ex: 156',
      ...houseNumberField,
    },
    {
      ...text,
      name: 'data.user.address.complement',
      label: 'Complemento',
      placeholder: 'Ex: Apto 44',
      required: false,
    },
  ],
];

const emailField: RowOf<MultiInsuranceFormValues> = {
  _type: 'input',
  name: 'data.user.email',
  type: 'email',
  label: 'Qual é seu e-mail?',
  placeholder: 'Ex: nome@exemplo.com.br',
  required: true,
  validateMessage: 'Insira um e-mail válido',
  shouldNotValidateWhileTyping: true,
  autoCapitalize: 'none',
  autoComplete: 'email',
  MMKVKey: MMKVAutoFillKeys.email,
};
