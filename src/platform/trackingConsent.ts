import { getTrackingPermissionsAsync, requestTrackingPermissionsAsync } from 'expo-tracking-transparency';
import { Platform } from 'react-native';

/** Asks whether the person may be followed across apps. Gives the answer, or nothing where it was given before. */
export const requestTrackingConsent = async () => {
  if (Platform.OS !== 'ios') return undefined;
  const { status } = await getTrackingPermissionsAsync();
  return status === 'undetermined' ? (await requestTrackingPermissionsAsync()).status : undefined;
};
