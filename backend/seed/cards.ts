/** The result of a card payment, by the first and last digits of the card's number. Any other card pays. */
export const CARD_OUTCOMES: Record<string, CardOutcome> = {
  '455636 0222': 'refusedWithReason',
  '455636 0339': 'refused',
  '455636 0446': 'gatewayError',
  '455636 0552': 'blockedOnce',
  '455636 0669': 'silence',
};

export type CardOutcome = 'refusedWithReason' | 'refused' | 'gatewayError' | 'blockedOnce' | 'silence';

/** The percentage that each number of instalments adds to the whole amount. */
export const CARD_RULES = [6, 9, 11.5, 13.5, 16, 18, 20, 22, 24, 26.5, 28.36, 30.87].map((interests, index) => ({
  id: index + 1,
  installment: index + 1,
  interests,
}));

/** A boleto costs a little more, besides the fee of the app's own service. In centavos. */
export const BOLETO_FEE = 349;

/** The prices of the plans of the 24-hour assistance, in centavos. */
export const ASSISTANCE_PRICES = [1690, 5000, 10_000, 20_000, 2390, 7500, 15_000, 30_000];

export const DOCUMENT_PRICE = 990;
