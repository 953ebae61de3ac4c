import { onlyDigits } from './phone';

const WEIGHTS = [3, 2, 9, 8, 7, 6, 5, 4, 3, 2];

/** Whether a RENAVAM's check digit is right. Older ones have fewer than eleven digits. */
export const isRenavam = (text: string) => {
  const typed = onlyDigits(text);
  const digits = [...typed.padStart(11, '0')].map(Number);
  const sum = WEIGHTS.reduce((total, weight, index) => total + weight * digits[index]!, 0);
  return typed !== '' && ((sum * 10) % 11) % 10 === digits[10];
};

/** Whether a text is as long as a RENAVAM: the services know some whose check digit is wrong. */
export const validateRenavam = (text: string) => /\d/.test(text) && text.length >= 8 && text.length <= 11;
