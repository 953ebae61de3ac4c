import { openAddress } from '@/platform/openAddress';

/** Opens a chat with the message already written. Nobody waits for it. */
export const openChatWithText = (url: string, text = '') => {
  openAddress(`${url}?text=${encodeURIComponent(text)}`).catch(() => undefined);
};
