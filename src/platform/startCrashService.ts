import { reportError } from './crashReporter';

// Only inside this condition the bundler leaves the service's package out of the builds that name no account.
if (process.env.EXPO_PUBLIC_SENTRY_DSN) {
  try {
    require('./crashService');
  } catch (error) {
    // The app does without it.
    reportError('Erro ao iniciar os relatórios de falhas', error);
  }
}
