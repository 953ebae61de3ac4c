import { getTrackingPermissionsAsync, requestTrackingPermissionsAsync } from 'expo-tracking-transparency';
import { AppState, Platform } from 'react-native';

/** Asks whether the person may be followed across apps. Gives the answer, or nothing where it was given before. */
export const requestTrackingConsent = async () => {
  if (Platform.OS !== 'ios') return undefined;
  const { status } = await getTrackingPermissionsAsync();
  if (status !== 'undetermined') return undefined;
  // Before that an iPhone answers without having shown the question.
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
