import { httpStatus } from '@/platform/http';

/** In milliseconds. */
const PAUSE = 1000;
const LONGEST_WAIT = 30_000;

/**
 * For queries about something that there must be, such as the person's own vehicle. They may have saved it just now, so a
 * service that doesn't find it is only behind. The app asks until it does. After that time people would rather know.
 */
export const untilKnown = {
  retry: (failures: number, error: Error) => httpStatus(error) === 404 && failures * PAUSE < LONGEST_WAIT,
  retryDelay: PAUSE,
};
