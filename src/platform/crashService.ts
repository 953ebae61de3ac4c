import { captureException, flush, init, setUser } from '@sentry/react-native';

import { withinTime } from '@/utils/withinTime';

import { setCrashService } from './crashReporter';

/** What the reports say beside the error: of the app, of the device, and where in the code it was. */
const TOLD = [
  'DebugMeta',
  'Dedupe',
  'DeviceContext',
  'EventOrigin',
  'ExpoContext',
  'ReactNativeInfo',
  'Release',
  'RewriteFrames',
  'SdkInfo',
];

/** Longer nobody looks at an app that stands still. */
const LONGEST_FLUSH = 2000;

setCrashService((environment) => {
  init({
    dsn: process.env.EXPO_PUBLIC_SENTRY_DSN,
    environment,
    // The steps before an error would tell addresses, which can name a person.
    maxBreadcrumbs: 0,
    integrations: (all) => all.filter(({ name }) => TOLD.includes(name)),
    // The native side adds its own, whatever the limit.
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
