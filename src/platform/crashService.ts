import { captureException, flush, init, setUser } from '@sentry/react-native';

import { withinTime } from '@/utils/withinTime';

import { setCrashService } from './crashReporter';

/** What the reports hold besides the error: data about the app, the device and the place in the code. */
const TOLD = [
  'DebugMeta',
  'Dedupe',
  'DeviceContext',
  'EventOrigin',
  'ExpoContext',
  'PrimitiveTagIntegration',
  'ReactNativeInfo',
  'Release',
  'RewriteFrames',
  'SdkInfo',
];

/** People don't look at a frozen app for longer. */
const LONGEST_FLUSH = 2000;

setCrashService((environment) => {
  init({
    dsn: process.env.EXPO_PUBLIC_SENTRY_DSN,
    environment,
    // The steps before an error would hold addresses, which can name a person.
    maxBreadcrumbs: 0,
    integrations: (all) => all.filter(({ name }) => TOLD.includes(name)),
    // The native side adds its own steps, whatever the limit.
    beforeSend: ({ breadcrumbs: _, ...event }) => event,
  });

  return {
    report: ({ message, place, error, isFatal = false }) => {
      const report = new Error(message);
      if (error instanceof Error) report.stack = error.stack?.replace(error.message, '');
      captureException(report, {
        mechanism: { handled: !isFatal, type: isFatal ? 'onerror' : 'generic' },
        captureContext: { level: isFatal ? 'fatal' : 'error', fingerprint: ['{{ default }}', place ?? message] },
      });
    },
    setUser: (username) => setUser(username ? { username } : null),
    flush: () => withinTime(flush(), LONGEST_FLUSH),
  };
});
