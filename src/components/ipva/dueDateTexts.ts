import { toDay } from '@/utils/dates';
import { capitalize } from '@/utils/names';
import { getNumberOfDaysBetweenTwoDates } from '@/utils/timeSpans';

type DueDate = string | number;

/** How long there is left, such as "hoje" or "5 dias". Nothing for a date that has passed or is far away. */
export const getDaysToExpire = (dueDate?: DueDate) => getTextFromDebitExpiringDays(daysUntil(dueDate));

export const getTextFromDebitExpiringDays = (days?: number) => {
  if (days === undefined || days < 0 || days > 10) return undefined;
  return ['hoje', 'amanhã'][days] ?? `${days} dias`;
};

/** What stands before that text, or before the date where there is none. */
export const getDueDateLabelFromDueDate = (kind: string, dueDate?: DueDate, quota = 0) => {
  const days = daysUntil(dueDate);
  if (!getTextFromDebitExpiringDays(days)) return 'Vencimento';
  const verb = days! > 1 ? 'vence em' : 'vence';
  if (kind === 'CARROUSEL') return capitalize(verb);
  return `${kind === 'FULL_DIALOG' && quota > 0 ? `${INSTALLMENTS[quota - 1] ?? 'A'} parcela` : 'Pagamento'} ${verb}`;
};

const INSTALLMENTS = ['Primeira', 'Segunda', 'Terceira', 'Quarta', 'Quinta'];

const daysUntil = (dueDate?: DueDate) =>
  getNumberOfDaysBetweenTwoDates(new Date(), dueDate ? toDay(dueDate) : undefined);
