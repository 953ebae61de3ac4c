// The local back end imports this file directly, and Node needs the whole file name.
import { onlyDigits } from './phone.ts';

/** Centavos as "R$ 1.234,56". */
export const formatAmount = (centavos: number) => numberToReal(centavos / 100);

/** Reais as "R$ 1.234,56". */
export const numberToReal = (reais: number) => formatCurrency(reais).replaceAll(/\B(?=(\d{3})+,)/g, '.');

/** Reais without grouping: "R$ 1234,56". */
export const formatCurrency = (reais: number) => `R$ ${reais.toFixed(2).replace('.', ',')}`;

/** An amount after some periods of compound interest, cut to whole centavos. The rate is in percent. */
export const calculateInterest = (amount: number, periods: number, rate: number) =>
  withoutFraction(amount * (1 + rate / 100) ** periods);

/** One period of interest, at a rate such as 0.0199. */
export const applyInterestInValue = (amount: number, rate: number) => calculateInterest(amount, 1, rate * 100);

/** The price in instalments. The option's rate is charged once, for any number of instalments. */
export const applyInstallmentRule = (
  centavos: number,
  { interests, installment }: { interests: number; installment: number },
) => {
  const value = applyInterestInValue(centavos, interests / 100);
  return { value, formatted: `${installment}x de ${formatAmount(value / installment)}` };
};

export const moneyUtils = {
  calculateInterest,
  formatAmount,
  applyInstallmentRule,
  numberToReal,
  formatCurrency,
  applyInterestInValue,
};

/** The number of reais in a text such as "R$ 1.234,56". */
export const fromFormattedMoneyToFloat = (money: string | number) =>
  typeof money === 'number' ? money : Number.parseFloat(money.replaceAll(/[^\d,]/g, '').replace(',', '.'));

/**
 * The platform's own format. On a slow phone, creating the first one takes a fifth of a second, so it waits until it is
 * needed.
 */
export const currencyIntl = {
  format: (reais: number) => {
    platformFormat ??= new Intl.NumberFormat('pt-BR', { style: 'currency', currency: 'BRL' });
    return platformFormat.format(reais);
  },
};

let platformFormat: Intl.NumberFormat | undefined;

/** For a computer, 10000 × 1.025 is 10249.999… So the last digits are rounded before the cut. */
const withoutFraction = (amount: number) => Math.trunc(Number(amount.toFixed(6)));

/** The digits of a text as money. The last two are the centavos: "123" is "R$ 1,23". */
export const MaskMoney = (value: string | number) => formatAmount(Number(onlyDigits(String(value))));

/** A number of reais as money, without a minus sign. Anything that isn't a number is "R$ 0,00". */
export const formatCurrencyToPattern = (value: unknown) =>
  numberToReal(typeof value === 'number' ? Math.abs(value) || 0 : 0);
