import { httpStatus } from '@/platform/http';

import { sendOrFind } from './sendOrFind';

/**
 * Takes away what a service holds. It is gone also where only the answer got lost, or where somebody was faster: then a look
 * tells. What is deleted isn't listed late, so one is enough.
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
