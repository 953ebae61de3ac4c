import { Platform } from 'react-native';

import type { AutofillKey } from './keys';

/** For values that must not lie around. Phones encrypt what the device remembers, but a browser keeps it as plain text. */
export const keptOnPhones = (key: AutofillKey) => (Platform.OS === 'web' ? undefined : key);
