import { copyText } from './clipboard';
import type { ShareOutcome } from './shareText';

/** A browser that can't share copies the text. */
export const shareText = async (content: { title: string; message: string; url: string }): Promise<ShareOutcome> => {
  const { title, message: text } = content;
  if (!navigator.share) {
    if (await copyText(text)) return 'copied';
    throw new Error('O navegador não compartilha nem copia');
  }
  try {
    await navigator.share({ title, text });
    return 'shared';
  } catch (error) {
    if ((error as Error).name === 'AbortError') return 'dismissed';
    throw error;
  }
};
