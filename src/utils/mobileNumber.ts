import { onlyDigits } from './phone';

const MOBILE_LENGTH = 11;

/** An area code without zeros, then a number that begins with 9. */
export const isMobileNumber = (digits: string) => /^[1-9]{2}9\d{8}$/.test(digits);

/**
 * The typed digits of a mobile number, without a leading zero and the country's code. "55" is an area code too, and only
 * the following digits tell which of the two it is. So a number with "55" may have one digit more.
 */
export const mobileDigits = (text: string) => {
  const digits = onlyDigits(text).replace(/^0*(55(?=\d{11}))?0*/, '');
  return digits.slice(0, digits.startsWith('55') ? MOBILE_LENGTH + 1 : MOBILE_LENGTH);
};

/** What is wrong with a mobile number, as a text for the person who types it. A complete number has no fault. */
export const mobileNumberFault = (digits: string) => {
  if (isMobileNumber(digits)) return undefined;
  if (/^9\d[^9]\d{6}$/.test(digits)) return 'Falta o DDD';
  if (/^[1-9]{2}[^9]\d{7}$/.test(digits)) return 'Falta o 9 depois do DDD';
  const missing = MOBILE_LENGTH - digits.length;
  if (missing > 1) return `Faltam ${missing} dígitos`;
  return missing === 1 ? 'Falta 1 dígito' : 'Confira o número: são o DDD e mais 9 dígitos, começando por 9';
};
