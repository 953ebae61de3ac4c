import { validateCPF } from '@/utils/documents';
import { onlyDigits } from '@/utils/phone';

import { deviceMemory } from './keptOnPhones';

/**
 * Tells people apart in what the device remembers. A phone's store is encrypted, so there it is the CPF itself. A browser
 * keeps plain text, so it gets a number that a hundred thousand CPFs share. A CPF with missing or wrong digits has no mark.
 */
export const markOf = (cpf: unknown) => {
  const digits = onlyDigits(String(cpf ?? ''));
  if (!validateCPF(digits)) return undefined;
  return deviceMemory.isEncrypted ? digits : String(Number(digits) % 10_007);
};
