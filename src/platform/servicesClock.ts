/**
 * The services' clock, as far as their answers tell it. A phone's own clock may be days ahead, but the time to pay an order
 * ends by theirs. The answer to who is signed in, the first of each start, tells it already. Until then, the phone's clock
 * has to do.
 */
export const servicesNow = () => toServicesTime(Date.now());

/** A moment by this device's clock, as the services write it. */
export const toServicesTime = (moment: number) => moment + ahead;

/** In milliseconds. Negative where this device's clock is the one that is ahead. */
let ahead = 0;

const listeners = new Set<() => void>();

/** Calls `listener` when the services' clock turns out to show another time. The returned function ends that. */
export const onServicesClockChange = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** An answer that took much longer says little, or somebody has set this device's clock meanwhile. */
const LONGEST_WAIT = 60_000;
/** Services write whole seconds, and no clock here needs to be more exact than this. */
const TOLERANCE = 5000;

/** Reads the services' clock from the `Date` of an answer to a request that was sent at `sentAt`. */
export const learnTime = (date: string | null, sentAt: number) => {
  const half = (Date.now() - sentAt) / 2;
  const found = Date.parse(date ?? '') - sentAt - half;
  const isNews = Math.abs(found - ahead) > half + TOLERANCE;
  if (!isNews || half < 0 || half > LONGEST_WAIT / 2) return;
  ahead = found;
  for (const listener of listeners) listener();
};
