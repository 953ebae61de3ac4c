import { useState } from 'react';
import { FormProvider, useForm, useFormContext } from 'react-hook-form';

import { type ControlledFieldDescriptor, useCanSubmit } from '@/components/forms/controlledFields';
import { PostalCodeInput } from '@/components/forms/PostalCodeInput';
import { RenderControlledFieldList } from '@/components/forms/RenderControlledFieldList';
import { Button, Typography } from '@/design-system';
import { defaultDropDownItem } from '@/utils/dropdownItem';
import { states } from '@/utils/states';

import { OlderForms } from './OlderForms';
import { Sample } from './Section';

/** A form that is written as data, with every kind of field. */
export const Forms = () => {
  const form = useForm({ defaultValues: { amount: 25_000, owner: { name: '' } } });
  const [sent, setSent] = useState('');

  return (
    <>
      <FormProvider {...form}>
        <Sample title="RenderControlledFieldList: um campo de cada tipo">
          <RenderControlledFieldList items={fields} y="16px" />
          <SubmitButton onPress={form.handleSubmit((values) => setSent(JSON.stringify(values, null, 2)))} />
          <Button outlined text="Conferir tudo" onPress={() => void form.trigger()} />
          {sent ? <Typography type="caption">{sent}</Typography> : null}
        </Sample>
      </FormProvider>
      <OlderForms />
    </>
  );
};

const SubmitButton = ({ onPress }: { onPress: () => void }) => (
  <Button contained text="Enviar" disabled={!useCanSubmit(fields)} onPress={onPress} />
);

/** Fills the street and the city below it. */
const PostalCode = (field: { name: string; label: string }) => {
  const { setValue } = useFormContext();
  return (
    <PostalCodeInput
      {...field}
      onAddress={(address) => {
        setValue('owner.street', address?.logradouro ?? '');
        setValue('owner.city', address ? `${address.localidade} - ${address.uf}` : '');
      }}
    />
  );
};

const yesOrNo = [
  { label: 'Sim', value: true },
  { label: 'Não', value: false },
];

const banks = [
  {
    section: 'Mais usados',
    data: [
      { label: 'Banco do Povo', value: '901' },
      { label: 'Banco das Águas', value: '902' },
    ],
  },
  {
    section: 'Todos',
    data: states.map(({ label, value }) => ({ label: `Banco do Estado: ${label}`, value })),
  },
];

const fields: ControlledFieldDescriptor[] = [
  {
    _type: 'inputEdit',
    name: 'amount',
    'aria-label': 'Valor',
    type: 'money',
    required: true,
    disclaimer: 'De R$ 5.000,00 a R$ 150.000,00',
  },
  { _type: 'inputEdit', name: 'nickname', variant: 'secondary', placeholder: 'Apelido do carro' },
  {
    _type: 'input',
    name: 'owner.name',
    label: 'Nome completo*',
    type: 'name',
    required: true,
    placeholder: 'Como está no documento',
    validateMessage: 'Digite nome e sobrenome',
    autoComplete: 'name',
    autoCapitalize: 'words',
  },
  { _type: 'input', name: 'owner.cpf', label: 'CPF*', type: 'cpf', required: true, validateMessage: 'CPF inválido' },
  {
    _type: 'input',
    name: 'owner.document',
    label: 'CPF ou CNPJ',
    type: 'cpf-or-cnpj',
    validateMessage: 'CPF/CNPJ inválido',
    disclaimer: 'De quem está no documento do veículo',
  },
  {
    _type: 'input',
    name: 'owner.phone',
    label: 'Celular*',
    type: 'cel-phone',
    required: true,
    placeholder: '(00) 00000-0000',
    validateMessage: 'Celular inválido',
    autoComplete: 'tel',
  },
  {
    _type: 'input',
    name: 'owner.email',
    label: 'E-mail',
    type: 'email',
    validateMessage: 'E-mail inválido',
    autoCapitalize: 'none',
  },
  {
    _type: 'input',
    name: 'owner.birthday',
    label: 'Data de nascimento',
    type: 'datetime',
    placeholder: 'DD/MM/AAAA',
    validateMessage: 'Data inválida',
  },
  { _type: 'input', name: 'owner.income', label: 'Renda mensal', type: 'money' },
  {
    _type: 'input',
    name: 'plate',
    label: 'Placa',
    type: 'optional-license-plate',
    autoCapitalize: 'characters',
    validateMessage: 'Placa inválida',
  },
  {
    _type: 'input',
    name: 'card',
    label: 'Número do cartão',
    type: 'credit-card',
    validateMessage: 'Cartão inválido',
    occludeRecording: true,
  },
  { _type: 'input', name: 'renavam', label: 'RENAVAM', type: 'renavam', onHelp: () => undefined },
  { _type: 'input', name: 'fixed', label: 'Campo desativado', disabled: true, placeholder: 'Não pode ser mudado' },
  {
    _type: 'dropdown',
    name: 'isOwner',
    label: 'O veículo está no seu nome?*',
    options: [...defaultDropDownItem('Escolha'), ...yesOrNo],
    required: true,
    validateMessage: 'Escolha uma opção',
  },
  {
    _type: 'searchableSelect',
    name: 'bank',
    label: 'Banco*',
    placeholder: 'Escolha o banco',
    options: banks,
    required: true,
    validateMessage: 'Escolha um banco',
    searchLabel: 'Qual é o seu banco?',
    searchPlaceholder: 'Busque pelo nome',
  },
  { _type: 'custom', name: 'owner.zipcode', label: 'CEP', isTextField: true, Component: PostalCode },
  { _type: 'input', name: 'owner.street', label: 'Rua' },
  { _type: 'input', name: 'owner.city', label: 'Cidade' },
];
