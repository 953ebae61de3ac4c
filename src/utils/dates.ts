/** The calendar day of an ISO text as dd/mm/yyyy, whatever time zone the phone is in; "-" for anything else. */
export const dateFormatter = (iso: unknown) => {
  const [, year, month, day] = /^(\d{4})-(\d{2})-(\d{2})/.exec(String(iso)) ?? [];
  return year ? `${day}/${month}/${year}` : '-';
};

/**
 * A day by a pattern such as "dd/MM/yyyy", or a moment in the phone's time zone where the pattern goes on " - hh:mm:ss"; "-"
 * for what is neither.
 */
export const dateTimeFormatter = (moment: string | number | Date, pattern: string) => {
  const date = isDay(moment) || !pattern.includes('hh') ? toDay(moment) : new Date(moment);
  if (Number.isNaN(date.getTime())) return '-';
  const values: Record<string, number> = {
    dd: date.getDate(),
    MM: date.getMonth() + 1,
    yyyy: date.getFullYear(),
    yy: date.getFullYear() % 100,
    hh: date.getHours(),
    mm: date.getMinutes(),
    ss: date.getSeconds(),
  };
  return pattern.replaceAll(/yyyy|dd|MM|yy|hh|mm|ss/g, (token) => String(values[token]).padStart(2, '0'));
};

export const getNow = () => Date.now();

export const getDate = (...parts: [] | [year: number, month: number, ...rest: number[]]) =>
  new Date(...(parts as [number, number]));

/** A day that the calendar has, from 1900 to 2100, typed as d/m/yyyy or dd/mm/yyyy. */
export const isValidDate = (text: string) => {
  const [, day, month, year] = (/^(\d{1,2})\/(\d{1,2})\/(\d{4})$/.exec(text) ?? []).map(Number);
  if (!day || !month || !year || year < 1900 || year > 2100) return false;
  const date = new Date(Date.UTC(year, month - 1, day));
  return date.getUTCMonth() === month - 1 && date.getUTCDate() === day;
};

/** The day of a moment by the person's own clock: late in the evening Greenwich has the next one already. */
export const dayOfMoment = (moment: unknown) =>
  dateFormatter(moment) === '-' ? '-' : dateTimeFormatter(String(moment), 'dd/MM/yyyy');

/** The date whose UTC fields read what the clock on the wall shows at the given one. */
export const removeTimezone = (date: Date) => new Date(date.getTime() - date.getTimezoneOffset() * 60_000);

/** Services write a day without a time, or as midnight in Greenwich: it is that day here, too. */
export const toDay = (day: string | number | Date) => {
  const date = new Date(day);
  return date.getTime() % DAY === 0 ? new Date(date.getUTCFullYear(), date.getUTCMonth(), date.getUTCDate()) : date;
};

const DAY = 86_400_000;

const isDay = (moment: string | number | Date) => typeof moment === 'string' && moment.length === '2024-01-05'.length;
