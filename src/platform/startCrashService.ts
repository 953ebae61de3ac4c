// Only inside this condition the bundler leaves the service's package out of the builds that name no account.
if (process.env.EXPO_PUBLIC_SENTRY_DSN) require('./crashService');
