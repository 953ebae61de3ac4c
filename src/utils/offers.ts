import { formatAmount, formatCurrency } from './money';

/** What an amount was before its discount of so many percent. */
export const getAmountWithoutDiscount = (centavos: number, discount?: number | null) => {
  const reais = centavos / 100;
  return discount ? formatCurrency((reais * discount) / 100 + reais) : formatAmount(centavos);
};

type OfferTexts = {
  discountCustomText?: string;
  discountCustomTextEnabled?: boolean;
  discountCustomExtraText?: string;
  discountCustomExtraTextEnabled?: boolean;
};

/** The text beside an offer: the first and the later ones may each have their own. */
export const getDescriptionDetail = (defaultText = '', position = 0, offer?: OfferTexts | null) => {
  const [isOn, text] =
    position === 0
      ? [offer?.discountCustomTextEnabled, offer?.discountCustomText]
      : [offer?.discountCustomExtraTextEnabled, offer?.discountCustomExtraText];
  return isOn ? (text ?? defaultText) : defaultText;
};

/** At most this much is lent, in centavos. */
export const LARGEST_LOAN = 15_000_000;

/** What can be lent on a vehicle, in centavos, by its price as it is shown; 0 without one. */
export const getLoanAmount = (price = '') =>
  Math.min(Math.round(Number(price.replaceAll(/\D/g, '')) * 1.2), LARGEST_LOAN);
