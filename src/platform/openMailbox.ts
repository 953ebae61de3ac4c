import { Platform } from 'react-native';

import { openAddress } from './openAddress';

/** Opens the person's e-mail app. Only that of an iPhone can be opened on its inbox; others begin with an empty message. */
export const openMailbox = () =>
  Platform.OS === 'ios' ? openAddress('message:', ['message:']) : openAddress('mailto:', ['mailto:']);
