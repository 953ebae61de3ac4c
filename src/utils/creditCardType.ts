import { creditCardType } from 'card-validator';

import { onlyDigits } from './phone';

const ICONS: Record<string, string> = {
  visa: 'Visa',
  mastercard: 'Mastercard',
  elo: 'Elo',
  'american-express': 'AmEx',
  hipercard: 'Hipercard',
};

/** The icon of a card's brand. After the first digits it is the most likely one. */
export const getCreditCardType = (cardNumber?: string | null) => {
  const digits = onlyDigits(cardNumber ?? '');
  const brand = digits ? creditCardType.default(digits)[0]?.type : undefined;
  return ICONS[brand ?? ''] ?? 'GenericCard';
};

/**
 * The first digits of Elo cards: a single number, or the first and last of a range. They lie among those of other brands.
 */
const ELO: [first: number, last?: number][] = [
  [401178, 401179],
  [431274],
  [438935],
  [451416],
  [457393],
  [457631, 457632],
  [504175],
  [506699, 506778],
  [509000, 509999],
  [627780],
  [636297],
  [636368, 636369],
  [650031, 650033],
  [650035, 650051],
  [650405, 650439],
  [650485, 650538],
  [650541, 650598],
  [650700, 650718],
  [650720, 650727],
  [650901, 650978],
  [651652, 651679],
  [655000, 655019],
  [655021, 655058],
];

const isElo = (digits: string) => {
  const begin = Number(digits.slice(0, 6));
  return digits.length >= 16 && ELO.some(([first, last = first]) => begin >= first && begin <= last);
};

/** The other brands. The first match counts. */
const BRANDS: [name: string, numbers: RegExp][] = [
  ['Visa', /^4\d{15}/],
  ['Mastercard', /^(5[1-5]\d\d|222[1-9]|22[3-9]\d|2[3-6]\d\d|27[01]\d|2720)\d{12}/],
  ['Diners', /^3(0[0-5]|6\d|8\d)\d{11}/],
  ['Amex', /^3[47]\d{13}/],
  ['Discover', /^6(011|5\d\d)\d{12}/],
  ['Hipercard', /^606282\d{10}|3841\d{15}/],
  ['Jcb', /^(2131|1800|35\d{3})\d{11}/],
  ['Aura', /^5078\d{12}(\d{3})?$/],
];

/** A card's brand as the payment services name it. An unknown one counts as a Mastercard. */
export const findCreditCardFlag = (cardNumber: string) => {
  const digits = onlyDigits(cardNumber);
  if (isElo(digits)) return 'Elo';
  return BRANDS.find(([, numbers]) => numbers.test(digits))?.[0] ?? 'Mastercard';
};
