import { personState, usePersonState } from '@/platform/personState';

/**
 * Only one payment may run at a time, in whichever checkout it started. Until it ends, nothing changes the paid items: news
 * about the vehicle have to wait.
 */
const running = personState<{ attempt?: object }>(() => ({}));

export const useIsPaying = () => usePersonState(running).attempt !== undefined;

export const isPaying = () => running.get().attempt !== undefined;

/** Runs a payment. If one is already running, it does nothing, so a second press has no effect. */
export const runPayment = async (pay: () => Promise<void>) => {
  if (isPaying()) return;
  const attempt = {};
  running.set({ attempt });
  try {
    await pay();
  } finally {
    // By now, another person may have signed in and started a payment.
    if (running.get().attempt === attempt) running.set({});
  }
};
