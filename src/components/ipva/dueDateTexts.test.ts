import { getDaysToExpire, getDueDateLabelFromDueDate } from './dueDateTexts';

const inDays = (days: number) => {
  const date = new Date();
  date.setDate(date.getDate() + days);
  return date.getTime();
};

it.each([
  [-1, undefined, 'Vencimento', 'Vencimento', 'Vencimento'],
  [0, 'hoje', 'Vence', 'Segunda parcela vence', 'Pagamento vence'],
  [1, 'amanhã', 'Vence', 'Segunda parcela vence', 'Pagamento vence'],
  [2, '2 dias', 'Vence em', 'Segunda parcela vence em', 'Pagamento vence em'],
  [10, '10 dias', 'Vence em', 'Segunda parcela vence em', 'Pagamento vence em'],
  [11, undefined, 'Vencimento', 'Vencimento', 'Vencimento'],
])('speaks of a due date %i days away', (days, text, inCarousel, ofInstallment, ofUniqueQuota) => {
  const dueDate = inDays(days);
  expect(getDaysToExpire(dueDate)).toBe(text);
  expect(getDueDateLabelFromDueDate('CARROUSEL', dueDate, 2)).toBe(inCarousel);
  expect(getDueDateLabelFromDueDate('FULL_DIALOG', dueDate, 2)).toBe(ofInstallment);
  expect(getDueDateLabelFromDueDate('FULL_DIALOG', dueDate, 0)).toBe(ofUniqueQuota);
  expect(getDueDateLabelFromDueDate('DRAWER', dueDate, 2)).toBe(ofUniqueQuota);
});

it('counts calendar days of the phone, and none to what is no date', () => {
  const [today] = new Date(inDays(0) - new Date().getTimezoneOffset() * 60_000).toISOString().split('T');
  expect(getDaysToExpire(today)).toBe('hoje');
  expect(getDaysToExpire('em breve')).toBeUndefined();
  expect(getDueDateLabelFromDueDate('CARROUSEL')).toBe('Vencimento');
});
