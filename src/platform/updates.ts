import { checkForUpdateAsync, fetchUpdateAsync, isEnabled } from 'expo-updates';
import { Platform } from 'react-native';

import { sendOutside } from './outsideService';

/**
 * Fetches a newer version of the app's own code. It counts from the next start, because an app in use is never restarted.
 * Only builds that know the key of its signature accept one (app.config.js).
 */
export const fetchUpdate = async () => {
  if (!isEnabled || Platform.OS !== 'android') return;
  const { isAvailable } = await checkForUpdateAsync();
  if (isAvailable) await fetchUpdateAsync();
  sendOutside('updates', { isAvailable });
};
