import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';

/** The picture that the phone shows while the app loads. It stays until the first screen can take its place. */
export const splash = {
  keep: () => void preventAutoHideAsync().catch(() => undefined),
  hide: () => void hideAsync().catch(() => undefined),
};
