import { Share } from 'react-native';

/** What became of a text that was offered to other apps. */
export type ShareOutcome = 'shared' | 'dismissed' | 'copied';

export const shareText = async (content: { title: string; message: string; url: string }): Promise<ShareOutcome> => {
  const { action } = await Share.share(content);
  return action === Share.dismissedAction ? 'dismissed' : 'shared';
};
