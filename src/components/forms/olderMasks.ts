/** How the older screens name a mask: by its type, or "custom" with a pattern of their own. */
export type OlderMask = {
  type?: 'cpf' | 'cel-phone' | 'datetime' | 'custom';
  mask?: string;
  /** A phone number with its area code. */
  withDDD?: boolean;
  /** Replaces the settings above as a whole. */
  options?: { mask?: string; withDDD?: boolean; maskType?: string; dddMask?: string; format?: string };
};

export const patternOf = ({ type = 'custom', mask, withDDD, options = { mask, withDDD } }: OlderMask) =>
  ({
    cpf: '999.999.999-99',
    'cel-phone': options.withDDD ? '(99) 99999-9999' : '99999-9999',
    datetime: '99/99/9999',
    custom: options.mask ?? 'no-mask',
  })[type];
