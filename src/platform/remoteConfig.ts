import { createHttpClient } from './http';
import { LOCAL_BACKEND } from './localBackend';

const SERVICE = process.env.EXPO_PUBLIC_REMOTE_CONFIG_URL || LOCAL_BACKEND;

/** The remote-configuration service: values by key, which can change without a new version of the app. */
export const remoteConfig = {
  /** Texts, or the values themselves. */
  values: {} as Record<string, unknown>,
  fetchedAt: -Infinity,
  /** Fetches the values for `getValue`, unless the last ones are younger than `minimumInterval`. */
  fetchAndActivate: async (minimumInterval = 0) => {
    if (Date.now() - remoteConfig.fetchedAt < minimumInterval) return;
    const service = createHttpClient(SERVICE);
    const { data } = await service.get<Record<string, unknown>>('/remote-config', { needs: {} });
    Object.assign(remoteConfig, { values: data, fetchedAt: Date.now() });
  },
  /** A value as text. */
  getValue: (key: string): string | undefined => {
    const value = remoteConfig.values[key];
    return typeof value === 'string' ? value : JSON.stringify(value);
  },
};
