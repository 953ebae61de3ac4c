const HOUR = 3_600_000;
const DAY = 24 * HOUR;

/** Calendar days from one date to another, whatever the times of day; nothing when one of them is no date. */
export const getNumberOfDaysBetweenTwoDates = (from?: Date | null, to?: Date | null) =>
  isDate(from) && isDate(to) ? (toDay(to) - toDay(from)) / DAY : undefined;

/** How much of a span has passed, in percent: below 0 before it began, above 100 once it is over. */
export const percentageBetweenDates = (start?: Date | null, end?: Date | null) => {
  if (!start || !end) return 0;
  const length = end.getTime() - start.getTime();
  return length === 0 ? 100 : ((Date.now() - start.getTime()) / length) * 100;
};

/** Whole hours between two moments, in either order. One that is missing is now. */
export const getHoursDiff = (one?: Moment | null, other?: Moment | null) =>
  Math.round(Math.abs(toTime(one) - toTime(other)) / HOUR);

/** Whether a moment falls on today. */
export const isSameDayDiff = (moment: Moment) => new Date(moment).toDateString() === new Date().toDateString();

/** Whether something that was last shown then may show again. A period of another name has always passed. */
export const hasPassedEnoughTime = (date: Date, period: string) => {
  const days = PERIODS[period];
  return days === undefined || (getNumberOfDaysBetweenTwoDates(date, new Date()) ?? 0) > days;
};

type Moment = Date | string | number;

const PERIODS: Record<string, number> = { day: 0, week: 7, biweekly: 14 };

const isDate = (value: unknown): value is Date => value instanceof Date && !Number.isNaN(value.getTime());

const toDay = (date: Date) => Date.UTC(date.getFullYear(), date.getMonth(), date.getDate());

const toTime = (moment?: Moment | null) => (moment ? new Date(moment).getTime() : Date.now());
