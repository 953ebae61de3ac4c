import type { OrderTimelineStep } from '../orders/order';
import type { InsuranceTimelineStep } from './insurance';

/** Converts an insurance's steps to the form of an order's steps. A step without a status isn't shown. */
export const fromInsuranceTimelineToAppTimeline = (steps: InsuranceTimelineStep[] = []): OrderTimelineStep[] =>
  steps.flatMap((step, index) => {
    const status = statusOf(step);
    return status ? { index, title: step.description ?? '', status } : [];
  });

const statusOf = ({ started, finished, error }: InsuranceTimelineStep): OrderTimelineStep['status'] | undefined => {
  if (error) return 'ERROR';
  if (started === undefined || finished === undefined) return undefined;
  if (finished) return 'DONE';
  return started ? 'IN_PROGRESS' : 'NOT_STARTED';
};

/** The reason why the order failed. */
export const getTextErrorFromTimeline = (steps: InsuranceTimelineStep[] = []) =>
  steps.find(({ error }) => error)?.errorMessage;
