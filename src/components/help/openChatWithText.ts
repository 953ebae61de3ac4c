import { openAddress } from '@/platform/openAddress';

/** Opens a chat with a message that is already typed. The caller doesn't wait for it. */
export const openChatWithText = (url: string, text = '') => {
  openAddress(`${url}?text=${encodeURIComponent(text)}`).catch(() => undefined);
};
