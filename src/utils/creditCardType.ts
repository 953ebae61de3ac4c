import { creditCardType } from 'card-validator';

import { onlyDigits } from './phone';

const ICONS: Record<string, string> = {
  visa: 'Visa',
  mastercard: 'Mastercard',
  elo: 'Elo',
  'american-express': 'AmEx',
  hipercard: 'Hipercard',
};

/** The icon of a card's brand: the likeliest one as soon as the first digits are typed. */
export const getCreditCardType = (cardNumber?: string | null) => {
  const digits = onlyDigits(cardNumber ?? '');
  const brand = digits ? creditCardType.default(digits)[0]?.type : undefined;
  return ICONS[brand ?? ''] ?? 'GenericCard';
};

const BRANDS: Record<string, string> = {
  elo: 'Elo',
  visa: 'Visa',
  mastercard: 'Mastercard',
  'diners-club': 'Diners',
  'american-express': 'Amex',
  discover: 'Discover',
  hipercard: 'Hipercard',
  jcb: 'Jcb',
};

/** A card's brand as the payment services name it. One that nobody knows counts as a Mastercard. */
export const findCreditCardFlag = (cardNumber: string) => {
  const digits = onlyDigits(cardNumber);
  const [likeliest] = digits ? creditCardType.default(digits) : [];
  return BRANDS[likeliest?.type ?? ''] ?? (digits.startsWith('50') ? 'Aura' : 'Mastercard');
};
