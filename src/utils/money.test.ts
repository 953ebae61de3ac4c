import {
  applyInstallmentRule,
  calculateInterest,
  formatAmount,
  fromFormattedMoneyToFloat,
  numberToReal,
} from './money';
import { getAmountWithoutDiscount } from './offers';

it.each([
  [0, 'R$ 0,00'],
  [5, 'R$ 5,00'],
  [1234.5, 'R$ 1.234,50'],
  [1_234_567.891, 'R$ 1.234.567,89'],
  [999.999, 'R$ 1.000,00'],
  [-123, 'R$ -123,00'],
  [-1234.5, 'R$ -1.234,50'],
])('writes %d reais as %s', (reais, text) => expect(numberToReal(reais)).toBe(text));

it('charges interest to the whole centavo', () => {
  expect(calculateInterest(1000, 2, 10)).toBe(1210);
  expect(calculateInterest(999, 1, 0.5)).toBe(1003);
  expect(applyInstallmentRule(10_000, { interests: 2.5, installment: 2 })).toEqual({
    value: 10_250,
    formatted: '2x de R$ 51,25',
  });
  expect(applyInstallmentRule(10_000, { interests: 0, installment: 3 }).formatted).toBe('3x de R$ 33,33');
});

it('reads back what it wrote', () => {
  expect(fromFormattedMoneyToFloat(formatAmount(123_456))).toBe(1234.56);
  expect(fromFormattedMoneyToFloat('sem valor')).toBeNaN();
});

it('says what an amount was before its discount', () => {
  expect(getAmountWithoutDiscount(9000, 10)).toBe('R$ 99,00');
  expect(getAmountWithoutDiscount(123_456, 0)).toBe('R$ 1.234,56');
});
