import { encodeByPattern } from '@/utils/masks/encodeByPattern';
import { typeDecoder } from '@/utils/masks/typeDecoder';

/** The older screens choose a mask by its type, or set a pattern of their own with "custom". */
export type OlderMask = {
  type?: 'cpf' | 'cel-phone' | 'datetime' | 'custom';
  mask?: string;
  /** A phone number with its area code. */
  withDDD?: boolean;
  /** Replaces all the settings above. */
  options?: { mask?: string; withDDD?: boolean; maskType?: string; dddMask?: string; format?: string };
};

export const maskText = (
  text: string,
  { type = 'custom', mask, withDDD, options = { mask, withDDD } }: OlderMask,
): string => {
  if (type === 'custom') return encodeByPattern(text, options.mask ?? 'no-mask');
  if (type === 'cel-phone' && !options.withDDD) return encodeByPattern(text, '99999-9999');
  const { input, output } = typeDecoder(type);
  return input(output(text));
};
