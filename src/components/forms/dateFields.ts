import { Platform } from 'react-native';

import { validateBirthDate, validateFutureDate } from '@/utils/dateValidation';

import type { ControlledInputProps } from './ExperimentalControlledInput';

/** A field takes "right", or the words for what is wrong. */
const checkBy = (check: typeof validateBirthDate) => (text: string) => {
  const [isValid, message] = check(text);
  return isValid || message;
};

const date = { type: 'datetime', shouldNotValidateWhileTyping: true } satisfies Partial<ControlledInputProps>;

/** The birth date of an adult. */
export const birthDateField = {
  ...date,
  validate: checkBy(validateBirthDate),
  // Browsers have a word of their own for it.
  autoComplete: (Platform.OS === 'web' ? 'bday' : 'birthdate-full') as 'birthdate-full',
} as const;

/** A day that has passed, as that of a document. */
export const pastDateField = { ...date, validate: checkBy(validateFutureDate) } as const;
