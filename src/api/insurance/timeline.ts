import type { OrderTimelineStep } from '../orders/order';
import type { InsuranceTimelineStep } from './insurance';

/** An insurance's steps as orders show theirs. One that doesn't say how far it is has no row. */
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

/** Why the order failed. */
export const getTextErrorFromTimeline = (steps: InsuranceTimelineStep[] = []) =>
  steps.find(({ error }) => error)?.errorMessage;
