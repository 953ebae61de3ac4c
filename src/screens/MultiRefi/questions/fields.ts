import { AddressPostalCode } from '@/components/forms/AddressPostalCode';
import { birthDateField } from '@/components/forms/dateFields';
import { keptOnPhones } from '@/platform/autofill/keptOnPhones';
import { type AutofillKey, MMKVAutoFillKeys } from '@/platform/autofill/keys';
import { formatCurrency } from '@/utils/money';

/** The fields of both questionnaires, without the parts that differ. */

const input = { _type: 'input', required: true } as const;

export const cpfField = {
  ...input,
  name: 'user.cpf',
  type: 'cpf',
  placeholder: 'Digite seu CPF',
  validateMessage: 'CPF inválido',
  shouldNotValidateWhileTyping: true,
} as const;

export const emailField = {
  ...input,
  name: 'user.email',
  type: 'email',
  placeholder: 'Ex.: nome@exemplo.com.br',
  validateMessage: 'Email inválido',
  shouldNotValidateWhileTyping: true,
  autoCapitalize: 'none',
  autoComplete: 'email',
  MMKVKey: MMKVAutoFillKeys.email,
} as const;

/** The lenders also need the city and the state. */
export const postalCodeField = {
  _type: 'custom',
  isTextField: true,
  name: 'user.zipcode',
  Component: AddressPostalCode,
  required: true,
  needsAddress: true,
  placeholder: 'Ex: 24000-000',
  fills: { logradouro: 'user.addressInfo.street', localidade: 'user.addressInfo.city', uf: 'user.addressInfo.state' },
  withoutField: ['logradouro', 'localidade', 'uf'],
  MMKVKey: MMKVAutoFillKeys.zipCode,
} as const;

export const nameField = { ...input, name: 'user.name', placeholder: 'Caio Brandel', autoComplete: 'name' } as const;

export const dateOfBirthField = {
  ...input,
  name: 'user.dateOfBirth',
  placeholder: '01/01/1990',
  ...birthDateField,
} as const;

/** `least` is in reais. */
export const incomeField = (least: number, MMKVKey?: AutofillKey) =>
  ({
    ...input,
    name: 'user.monthlyIncome',
    type: 'money',
    validate: (income: number) => income >= least,
    validateMessage: `Sua renda deve ser maior ou igual a ${formatCurrency(least)}`,
    shouldNotValidateWhileTyping: true,
    MMKVKey: MMKVKey && keptOnPhones(MMKVKey),
  }) as const;

const SIMULATION = '/refi-service/v3/simulation';
export const PROFESSIONAL_STATUSES = `${SIMULATION}/professional-status`;
export const VEHICLE_OWNERS = `${SIMULATION}/vehicle-owner`;
export const LOAN_REASONS = '/refi-service/v1/simulation/loan-reason';
