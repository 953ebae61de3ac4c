import { personState, usePersonState } from '@/platform/personState';

/**
 * The one payment that may run at a time, whichever checkout began it. While it does, nothing changes what is being paid:
 * news about the vehicle wait until it has ended.
 */
const running = personState<{ attempt?: object }>(() => ({}));

export const useIsPaying = () => usePersonState(running).attempt !== undefined;

export const isPaying = () => running.get().attempt !== undefined;

/** Runs a payment, unless there is one already: a second press does nothing. */
export const runPayment = async (pay: () => Promise<void>) => {
  if (isPaying()) return;
  const attempt = {};
  running.set({ attempt });
  try {
    await pay();
  } finally {
    // Somebody else may have signed in, and be paying, by now.
    if (running.get().attempt === attempt) running.set({});
  }
};
