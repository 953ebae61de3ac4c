// A page can do without it at first: what goes wrong until it is there is reported then.
if (process.env.EXPO_PUBLIC_SENTRY_DSN) void import('./crashService').catch(() => undefined);
