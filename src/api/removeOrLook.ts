import { changeOrFind } from './sendOrFind';

/** Deletes something from a service. If the answer gets lost, or the thing may already be gone, `isGone` checks that. */
export const removeOrLook = (remove: () => Promise<void>, isGone: () => Promise<boolean>) =>
  changeOrFind(
    async () => {
      await remove();
      return true;
    },
    async () => (await isGone()) || undefined,
    // Whoever has no connection needn't wait to hear that.
    [0],
  );
