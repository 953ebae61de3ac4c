import { formatAmount, numberToReal } from '../money';
import { onlyDigits } from '../phone';

/** The digits of a text as money, the last two being the centavos: "123" is "R$ 1,23". */
export const MaskMoney = (value: string | number) => formatAmount(Number(onlyDigits(String(value))));

/** A number of reais as money, without its sign. Anything that isn't a number is "R$ 0,00". */
export const formatCurrencyToPattern = (value: unknown) =>
  numberToReal(typeof value === 'number' ? Math.abs(value) || 0 : 0);
