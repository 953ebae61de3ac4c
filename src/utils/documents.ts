import { isValidCnpj } from '@brazilian-utils/brazilian-utils/is-valid-cnpj';
import { isValidCpf } from '@brazilian-utils/brazilian-utils/is-valid-cpf';

import { onlyDigits } from './phone';

export const validateCPF = (text: string) => isValidCpf(onlyDigits(text));

export const validateCNPJ = (text: string) => isValidCnpj(onlyDigits(text));

/** "123.456.789-01"; the digits alone while some are missing. */
export const formatCpf = (text?: string | null) =>
  onlyDigits(text ?? '').replace(/^(\d{3})(\d{3})(\d{3})(\d{2})/, '$1.$2.$3-$4');
