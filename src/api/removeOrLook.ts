import { httpStatus } from '@/platform/http';

import { sendOrFind } from './sendOrFind';

/**
 * Deletes something from a service. If the answer gets lost, or the thing is already gone, `isGone` checks that. One check
 * is enough, because a deletion shows in the list at once.
 */
export const removeOrLook = async (remove: () => Promise<void>, isGone: () => Promise<boolean>) => {
  const look = async () => (await isGone()) || undefined;
  const send = async () => {
    try {
      await remove();
    } catch (error) {
      if (httpStatus(error) !== 404 || !(await look())) throw error;
    }
    return true;
  };
  await sendOrFind(send, look, [0]);
};
