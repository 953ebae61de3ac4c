import { Platform } from 'react-native';

import { openAddress } from './openAddress';

/**
 * Opens the person's e-mail app. Only the iPhone's own app can be opened on its inbox. Others start with an empty message.
 */
export const openMailbox = () =>
  Platform.OS === 'ios' ? openAddress('message:', ['message:']) : openAddress('mailto:', ['mailto:']);
