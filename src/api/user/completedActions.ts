import { hasPassedEnoughTime, isSameDayDiff } from '@/utils/timeSpans';

/** Something that was shown to the person and shouldn't return too soon. `date` is when it was last shown. */
export type CompletedAction = { date?: string };

export const hasNotCompletedActionTodayOrNotCompleted = (action?: CompletedAction) =>
  !action?.date || !isSameDayDiff(action.date);

/** The periods are "day", "week" and "biweekly". Any other period counts as over. */
export const hasNotCompletedAction = (date: string | undefined, period: string) =>
  !date || hasPassedEnoughTime(new Date(date), period);
