import { fetchCrashServiceLate } from './crashReporter';

// The package is larger than all that the first screen needs.
if (process.env.EXPO_PUBLIC_SENTRY_DSN) fetchCrashServiceLate(() => import('./crashService'));
