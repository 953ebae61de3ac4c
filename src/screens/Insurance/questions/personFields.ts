/*
 * Builds the form rows that ask for one person's name, birth date, CPF, marital status and gender.
 * The argument picks the branch of the form data that the answers go to, and also the wording, the
 * browser autofill of the name and the date rule. Both variants use the same autofill keys for
 * name and birth date, while the CPF row has no such key and is hidden from recordings.
 */
import { birthDateField, pastDateField } from '@/components/forms/dateFields';
import type { RowOf } from '@/components/forms/PaymentFormRenderer';
import { MMKVAutoFillKeys } from '@/platform/autofill/keys';
import { defaultDropDownItem } from '@/utils/dropdownItem';

import type { MultiInsuranceFormValues } from '../form';
import { Gender, MaritalStatus } from './codes';

/**
 * Shared by the two dropdowns, whose lists start with a prompt item. The text fields bring their
 * own messages instead.
 */
const REQUIRED = { required: true, validateMessage: 'Esse campo é obrigatório' } as const;

/**
 * The person sees the label, and the form stores the code. 'Casado', for example, reaches the
 * insurers as maritalStatus 1.
 */
const MARITAL_STATUS = [
  { label: 'Solteiro', value: MaritalStatus.solteiro },
  { label: 'Casado', value: MaritalStatus.casado },
  { label: 'Outros', value: MaritalStatus.outros },
];

/**
 * In a request, 'Feminino' becomes gender 1 and 'Masculino' becomes 2.
 */
const GENDER = [
  { label: 'Masculino', value: Gender.masculino },
  { label: 'Feminino', value: Gender.feminino },
];

/** The fields for the person, or for the vehicle's main driver. */
export const personFields = (who: 'user' | 'mainDriver'): RowOf<MultiInsuranceFormValues>[] => {
  // Without `as const` this would be a plain string, and the compiler couldn't check the names
  // below against the form's paths. For 'user' the first name becomes 'data.user.name'.
  const path = `data.${who}` as const;
  const isUser = who === 'user';
  return [
    {
      _type: 'input',
      name: `${path}.name`,
      type: 'name',
      label: isUser ? 'Qual seu nome completo?' : 'Qual é o nome completo?',
      placeholder: 'Caio Brandel',
      required: true,
      validateMessage: 'Digite nome e sobrenome',
      shouldNotValidateWhileTyping: true,
      autoComplete: isUser ? 'name' : 'off',
      MMKVKey: MMKVAutoFillKeys.fullName,
    },
    {
      _type: 'input',
      name: `${path}.birthDate`,
      label: isUser ? 'Qual é sua data de nascimento?' : 'Qual é a data de nascimento?',
      placeholder: '01/01/1990',
      required: true,
      ...(isUser ? birthDateField : pastDateField),
      MMKVKey: MMKVAutoFillKeys.birthday,
    },
    {
      _type: 'input',
      name: `${path}.cpf`,
      type: 'cpf',
      label: isUser ? 'Qual é o seu CPF?' : 'Qual é o CPF?',
      placeholder: '000.000.000-00',
      required: true,
      validateMessage: 'CPF inválido',
      shouldNotValidateWhileTyping: true,
      occludeRecording: true,
    },
    {
      _type: 'dropdown',
      name: `${path}.maritalStatus`,
      label: 'Qual é o estado civil?',
      options: [...defaultDropDownItem('Escolha uma opção'), ...MARITAL_STATUS],
      ...REQUIRED,
    },
    {
      _type: 'dropdown',
      name: `${path}.gender`,
      label: isUser ? 'Qual é seu sexo?' : 'Qual é o sexo?',
      options: [...defaultDropDownItem('Selecione uma opção'), ...GENDER],
      ...REQUIRED,
    },
  ];
};
