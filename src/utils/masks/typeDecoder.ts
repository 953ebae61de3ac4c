import { mobileDigits } from '../mobileNumber';
import { formatCurrencyToPattern } from '../money';
import { onlyDigits } from '../phone';
import { encodeByPattern } from './encodeByPattern';

/** The value of a text field in a form. Money is a number of reais, everything else is text. */
export type FieldValue = string | number;

type Decoder = {
  /** The text to show for a stored value. */
  input: (value: FieldValue) => string;
  /** The value to store after a key press, from the text that is then in the field. */
  output: (text: string) => FieldValue;
};

const unchanged = (value: FieldValue) => String(value);
const shape = (pattern: string) => (value: FieldValue) => encodeByPattern(String(value), pattern);
const digits = (most?: number) => (value: FieldValue) => onlyDigits(String(value)).slice(0, most);
const sameShape = (pattern: string): Decoder => ({ input: shape(pattern), output: shape(pattern) });
/** A date. Some browsers fill it in with another order, and a person may type "1/" for the first day. */
const dateShape = (pattern: string, filledIn: RegExp, inOrder: string): Decoder => ({
  input: shape(pattern),
  output: (text) => shape(pattern)(text.replace(filledIn, inOrder).replace(/\b(\d)\/$/, '0$1/')),
});

/** "12/31". A person may type the whole year, so behind "12/20" there is room for more. */
const expiry: Decoder = {
  input: shape('99/999'),
  output: (text) =>
    dateShape(/^\d\d\/20\d$/.test(text) ? '99/999' : '99/99', /^(\d\d)\/?20(\d\d)$/, '$1/$2').output(
      text.replace(/^20(\d\d)-(\d\d)$/, '$2/$1'),
    ),
};

/** The last two digits are centavos. "18.000" has none: so people paste an amount, or dictate it behind the "R$ 0,00". */
const toReais = (text: string) => {
  const whole = /^(?:R\$\s0,00)?\s*(?:R\$)?\s*(\d{1,3}(?:\.\d{3})+)\s*$/.exec(text)?.[1];
  return Number(onlyDigits(whole ? `${whole}00` : text)) / 100;
};

const CPF_DIGITS = 11;
const CNPJ_DIGITS = 14;
const CNPJ = '99.999.999/9999-99';

const decoders = {
  'no-mask': { input: unchanged, output: unchanged },
  'optional-license-plate': sameShape('AAA9S99'),
  'license-plate': { input: unchanged, output: unchanged },
  'cel-phone': { input: shape('(99) 99999-99999'), output: mobileDigits },
  datetime: dateShape('99/99/9999', /^(\d{4})-(\d\d)-(\d\d)$/, '$3/$2/$1'),
  cpf: { input: shape('999.999.999-99'), output: digits(CPF_DIGITS) },
  rg: { input: digits(), output: digits() },
  cnh: { input: digits(), output: digits() },
  'zip-code': { input: shape('99999-999'), output: digits(8) },
  cnpj: { input: shape(CNPJ), output: unchanged },
  'credit-card': sameShape('9999 9999 9999 9999'),
  'credit-card-expiration-date': expiry,
  money: { input: formatCurrencyToPattern, output: toReais },
  'only-numbers': { input: digits(), output: digits() },
  // With 12 digits the text keeps the CPF's format, because the person is on the way to a CNPJ.
  'cpf-or-cnpj': {
    input: (value) => shape(String(value).length > CPF_DIGITS + 1 ? CNPJ : '999.999.999-999')(value),
    output: digits(CNPJ_DIGITS),
  },
  renavam: { input: unchanged, output: digits(11) },
  // Keyboards add a space after an address that they suggest.
  email: { input: unchanged, output: (text) => text.trim() },
  name: { input: unchanged, output: unchanged },
} satisfies Record<string, Decoder>;

/** What a text field is for. It decides the mask, the keyboard and the check. */
export type InputMaskType = keyof typeof decoders;

/** How a field of this type shows its value, and what it stores of a typed text. */
export const typeDecoder = (type: InputMaskType): Decoder => decoders[type] ?? decoders['no-mask'];
