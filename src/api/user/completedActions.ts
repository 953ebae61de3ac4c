import { hasPassedEnoughTime, isSameDayDiff } from '@/utils/timeSpans';

/** What was shown to the person and shouldn't come back too soon, with the time it last showed. */
export type CompletedAction = { date?: string };

export const hasNotCompletedActionTodayOrNotCompleted = (action?: CompletedAction) =>
  !action?.date || !isSameDayDiff(action.date);

/** The periods are "day", "week" and "biweekly"; any other has always passed. */
export const hasNotCompletedAction = (date: string | undefined, period: string) =>
  !date || hasPassedEnoughTime(new Date(date), period);
