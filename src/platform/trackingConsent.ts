import { getTrackingPermissionsAsync, requestTrackingPermissionsAsync } from 'expo-tracking-transparency';
import { Platform } from 'react-native';

import { inFront } from './inFront';

/** Asks whether the person may be followed across apps. Returns the answer, or `undefined` if they answered before. */
export const requestTrackingConsent = async () => {
  if (Platform.OS !== 'ios') return undefined;
  const { status } = await getTrackingPermissionsAsync();
  if (status !== 'undetermined') return undefined;
  // Before the app is in front, an iPhone answers without showing the question.
  await inFront();
  return (await requestTrackingPermissionsAsync()).status;
};
