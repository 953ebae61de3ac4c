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
