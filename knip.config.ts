import type { KnipConfig } from 'knip';

/** Finds code that the app doesn't use. Code that only tests use counts as unused too. */
export default {
  entry: ['index.ts!', 'src/unused.ts!'],
  project: ['src/**/*.{ts,tsx}!', '!src/**/*.test.{ts,tsx}!'],
  ignoreExportsUsedInFile: true,
  // Expo's own modules need the first three. Of the last one, the app uses only the native side, for updates of the former
  // app.
  ignoreDependencies: ['expo-constants', 'expo-font', 'expo-linking', 'react-native-keychain'],
} satisfies KnipConfig;
