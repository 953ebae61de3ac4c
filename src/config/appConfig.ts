import { device } from '@/platform/device';
import { LOCAL_BACKEND } from '@/platform/localBackend';

const gatewayUrl = process.env.EXPO_PUBLIC_GATEWAY_URL ?? LOCAL_BACKEND;
const servicesBaseUrl = process.env.EXPO_PUBLIC_SERVICES_URL ?? LOCAL_BACKEND;

const orUnknown = (value: unknown) => (typeof value === 'string' ? value : 'UNKNOWN');

/** What the build fixes for the whole app. What may change while it runs comes from the remote configuration. */
export const appConfig = {
  env: process.env.EXPO_PUBLIC_ENV ?? 'prod',
  baseUrl: process.env.EXPO_PUBLIC_BASE_URL ?? LOCAL_BACKEND,
  gatewayUrl,
  servicesBaseUrl,
  cdnUrl: process.env.EXPO_PUBLIC_CDN_URL ?? `${LOCAL_BACKEND}/cdn/`,
  appVersion: device.appVersion,
  buildVersion: device.buildVersion,
  defaultHeaders: {
    'if-none-match': 'UNKNOWN',
    'x-tarvio-app-version': orUnknown(device.appVersion),
    'x-tarvio-system-name': orUnknown(device.systemName),
    'x-tarvio-system-version': orUnknown(device.systemVersion),
  },
} as const;
