import { isValidCnpj } from '@brazilian-utils/brazilian-utils/is-valid-cnpj';
import { isValidCpf } from '@brazilian-utils/brazilian-utils/is-valid-cpf';

import { onlyDigits } from './phone';

export const validateCPF = (text: string) => isValidCpf(onlyDigits(text));

export const validateCNPJ = (text: string) => isValidCnpj(onlyDigits(text));

/** "123.456.789-01". While digits are missing, only the digits. */
export const formatCpf = (text?: string | null) =>
  onlyDigits(text ?? '').replace(/^(\d{3})(\d{3})(\d{3})(\d{2})/, '$1.$2.$3-$4');

const WEIGHTS = [3, 2, 9, 8, 7, 6, 5, 4, 3, 2];

/** Whether a RENAVAM's check digit is right. Older ones have fewer than eleven digits. */
export const isRenavam = (text: string) => {
  const typed = onlyDigits(text);
  const digits = [...typed.padStart(11, '0')].map(Number);
  const sum = WEIGHTS.reduce((total, weight, index) => total + weight * digits[index]!, 0);
  return typed !== '' && ((sum * 10) % 11) % 10 === digits[10];
};

/**
 * Whether a text is as long as a RENAVAM. Its check digit isn't tested, because the services know some with a wrong one.
 */
export const validateRenavam = (text: string) => /\d/.test(text) && text.length >= 8 && text.length <= 11;
