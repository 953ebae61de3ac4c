import { type SpawnOptions, spawn } from 'node:child_process';

/** What every Expo command runs with: no calls to the outside, and only the code that is used in the bundles. */
const SETTINGS = {
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1',
  EXPO_UNSTABLE_TREE_SHAKING: '1',
};

export const expo = (args: string[], env: Record<string, string> = {}, options: SpawnOptions = {}) =>
  spawn('expo', args, { ...options, env: { ...process.env, ...SETTINGS, ...env } });

/** The arguments and settings that export the web build for the journeys: app and back end from one address. */
export const webExport = (folder: string) => ({
  args: ['export', '--platform', 'web', '--output-dir', folder],
  env: { CI: '1', EXPO_PUBLIC_LOCAL_BACKEND: '' },
});
