import { Platform } from 'react-native';

import type { AutofillKey } from './keys';

/** Phones encrypt what the device remembers, but a browser keeps it as plain text. */
export const deviceMemory = { isEncrypted: Platform.OS !== 'web' };

/** For values that must not lie around. */
export const keptOnPhones = (key: AutofillKey) => (deviceMemory.isEncrypted ? key : undefined);
