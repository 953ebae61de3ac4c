import { fetchCrashServiceLate } from './crashReporter';

// Loaded late: the package is larger than everything that the first screen needs.
if (process.env.EXPO_PUBLIC_SENTRY_DSN) fetchCrashServiceLate(() => import('./crashService'));
