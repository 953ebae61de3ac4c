import { expirationDate, number } from 'card-validator';
import type { KeyboardTypeOptions } from 'react-native';

import { sendEventAndBraze } from '@/analytics/analytics';
import { getConfig } from '@/config/remoteValues';
import { validateDate } from '@/utils/dateValidation';
import { isRenavam, validateCNPJ, validateCPF, validateRenavam } from '@/utils/documents';
import type { InputMaskType } from '@/utils/masks/typeDecoder';
import { mobileNumberFault } from '@/utils/mobileNumber';
import { validateName } from '@/utils/names';
import { plateIsValid } from '@/utils/plate';
import { validateEmail } from '@/utils/validation';

/** A text is the error's message. */
type Validator = (value: string) => boolean | string;

/** Checks a card's values in the format of its fields: the number in groups of four, the expiry as "MM/AA". */
const creditCardValidators = {
  creditCardNumber: (text: string) => {
    const isValid = /^[\d ]{17,19}$/.test(text.trim()) && number(text).isValid;
    if (!isValid) {
      sendEventAndBraze('CARTAO_NUMERO_INCORRETO');
    }
    return isValid;
  },
  expirationDate: (text: string) => /^[\d/]{5}$/.test(text) && expirationDate(text).isValid,
};

/**
 * For each type: the keyboard that the field opens, and the check of its stored value. Most types need only one of them.
 */
const inputTypes: Partial<Record<InputMaskType, { keyboard?: KeyboardTypeOptions; validate?: Validator }>> = {
  'cel-phone': { keyboard: 'number-pad', validate: (phone) => mobileNumberFault(phone) ?? true },
  cnh: { keyboard: 'number-pad' },
  cnpj: { keyboard: 'number-pad' },
  cpf: { keyboard: 'number-pad', validate: validateCPF },
  'cpf-or-cnpj': { keyboard: 'number-pad', validate: (digits) => validateCPF(digits) || validateCNPJ(digits) },
  'credit-card': { keyboard: 'number-pad', validate: creditCardValidators.creditCardNumber },
  'credit-card-expiration-date': { validate: creditCardValidators.expirationDate },
  datetime: { keyboard: 'number-pad', validate: validateDate },
  email: { keyboard: 'email-address', validate: validateEmail },
  'license-plate': { validate: plateIsValid },
  money: { keyboard: 'number-pad' },
  name: { validate: validateName },
  'only-numbers': { keyboard: 'number-pad' },
  'optional-license-plate': { validate: (plate) => !plate || plateIsValid(plate) },
  renavam: {
    keyboard: 'number-pad',
    validate: (text) => (getConfig('is_renavam_validation_on') ? isRenavam(text) : validateRenavam(text)),
  },
  rg: { keyboard: 'number-pad' },
  'zip-code': { keyboard: 'number-pad' },
};

export const keyboardTypeFromType = (type: InputMaskType) => inputTypes[type]?.keyboard ?? 'default';

export const matchTypeWithValidate = (type: InputMaskType): Validator => inputTypes[type]?.validate ?? (() => true);
