import { isValidDate } from '@/utils/dates';
import { inputTypes } from '@/utils/driversLicense';

export type LicenseInput = (typeof inputTypes)[keyof typeof inputTypes];

type InputLook = { kind: 'number' | 'text' | 'date'; placeholder: string; errorMsg?: string; length?: number };

const date = (placeholder: string): InputLook => ({
  kind: 'date',
  placeholder,
  errorMsg: 'Data ou formato inválido, digite dd/mm/aaaa',
});

const NUMBER_LENGTH = 11;

/** The possible fields of a licence. Each state needs different ones. */
export const LICENSE_INPUTS: Record<LicenseInput, InputLook> = {
  registerNumber: {
    kind: 'number',
    placeholder: 'Número da CNH (Nº registro)',
    errorMsg: 'CNH inválida',
    length: NUMBER_LENGTH,
  },
  fullName: { kind: 'text', placeholder: 'Nome completo\n(Como consta no documento)' },
  rg: { kind: 'number', placeholder: 'Número de RG (Doc. identidade)' },
  expirationDate: date('Data de validade da sua CNH'),
  firstCnh: date('Data de emissão da 1º CNH'),
  birthDate: date('Data de nascimento'),
  emissionDate: date('Data de emissão da CNH'),
  renach: { kind: 'number', placeholder: 'Número do Renach' },
  mirror: { kind: 'number', placeholder: 'Número do espelho da CNH' },
  securityCode: { kind: 'number', placeholder: 'Código de segurança da CNH' },
};

export const NOTHING_TYPED = Object.fromEntries(Object.values(inputTypes).map((name) => [name, ''])) as Record<
  LicenseInput,
  string
>;

/** The fields that a state needs, without those that this version of the app doesn't know. */
export const inputsOf = (inputs: Record<string, unknown>, state: string) => {
  const wanted = inputs[state];
  return Array.isArray(wanted)
    ? wanted.filter((name): name is LicenseInput => Object.hasOwn(LICENSE_INPUTS, name))
    : [];
};

/** The first field with a wrong value. */
export const findWrong = (names: LicenseInput[], typed: Record<LicenseInput, string>) =>
  names.find((name) => {
    if (name === 'registerNumber') return typed[name].length !== NUMBER_LENGTH;
    return LICENSE_INPUTS[name].kind === 'date' && !isValidDate(typed[name]);
  });

/** The start of the day in Brazil, in whatever time zone the phone is. */
export const toMoment = (typed: string) => {
  const [day = '', month = '', year] = typed.split('/');
  return `${year}-${month.padStart(2, '0')}-${day.padStart(2, '0')}T03:00:00.000Z`;
};
