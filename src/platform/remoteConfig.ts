import { createHttpClient } from './http';
import { LOCAL_BACKEND } from './localBackend';

const SERVICE = process.env.EXPO_PUBLIC_REMOTE_CONFIG_URL ?? LOCAL_BACKEND;
const LONGEST_WAIT = 3000;

let values: Record<string, unknown> = {};

/** Values by key that can change without a new version of the app. */
export const remoteConfig = {
  fetchAndActivate: async () => {
    const service = createHttpClient(SERVICE, () => ({}));
    values = (await service.get<Record<string, unknown>>('/remote-config', { timeout: LONGEST_WAIT })).data;
  },
  getValue: (key: string) => values[key],
};
