import type { KnipConfig } from 'knip';

/** Finds code that the app doesn't use. Code that only tests use counts as unused too. */
export default {
  // Only the bundler knows how the last one is loaded.
  entry: ['index.ts!', 'src/unused.ts!', 'src/platform/pdf/pdfWorker.ts!'],
  project: ['src/**/*.{ts,tsx}!', '!src/**/*.test.{ts,tsx}!'],
  ignoreExportsUsedInFile: true,
  // Expo's own modules need the first three. The last one is for updates of the former app, which need only its native side.
  ignoreDependencies: ['expo-constants', 'expo-font', 'expo-linking', 'react-native-keychain'],
} satisfies KnipConfig;
