import { Platform } from 'react-native';

import type { AutofillKey } from './keys';

/** For what must not lie around: phones encrypt what the device remembers, a browser keeps it as plain text. */
export const keptOnPhones = (key: AutofillKey) => (Platform.OS === 'web' ? undefined : key);
