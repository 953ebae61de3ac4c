import { Share } from 'react-native';

import { afterSheet } from './afterSheet';

/** What happened to a text that was offered to other apps. */
export type ShareOutcome = 'shared' | 'dismissed' | 'copied';

export const shareText = async (content: { title: string; message: string; url: string }): Promise<ShareOutcome> => {
  const { action } = await afterSheet(Share.share(content));
  return action === Share.dismissedAction ? 'dismissed' : 'shared';
};
