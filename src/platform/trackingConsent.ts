import { getTrackingPermissionsAsync, requestTrackingPermissionsAsync } from 'expo-tracking-transparency';
import { AppState, Platform } from 'react-native';

/** Asks whether the person may be followed across apps. Returns the answer, or `undefined` if they answered before. */
export const requestTrackingConsent = async () => {
  if (Platform.OS !== 'ios') return undefined;
  const { status } = await getTrackingPermissionsAsync();
  if (status !== 'undetermined') return undefined;
  // Before the app is in front, an iPhone answers without showing the question.
  await inFront();
  return (await requestTrackingPermissionsAsync()).status;
};

const inFront = () =>
  new Promise<void>((done) => {
    if (AppState.currentState === 'active') return done();
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      subscription.remove();
      done();
    });
  });
