import { formatAmount, formatCurrency } from './money';

/** The higher price to show beside a discounted one: the amount plus `discount` percent of it. */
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

/** The text beside an offer. The first offer and the later ones can have different texts. */
export const getDescriptionDetail = (defaultText = '', position = 0, offer?: OfferTexts | null) => {
  const [isOn, text] =
    position === 0
      ? [offer?.discountCustomTextEnabled, offer?.discountCustomText]
      : [offer?.discountCustomExtraTextEnabled, offer?.discountCustomExtraText];
  return isOn ? (text ?? defaultText) : defaultText;
};

/** The largest loan, in centavos. */
export const LARGEST_LOAN = 15_000_000;

/** The largest loan for a vehicle, in centavos, from the price that the app shows. 0 without a price. */
export const getLoanAmount = (price = '') =>
  Math.min(Math.round(Number(price.replaceAll(/\D/g, '')) * 1.2), LARGEST_LOAN);
