import { reportError } from './crashReporter';

// Only with this condition does the bundler leave the service's package out of builds that name no account.
if (process.env.EXPO_PUBLIC_SENTRY_DSN) {
  try {
    require('./crashService');
  } catch (error) {
    // The app works without it.
    reportError('Erro ao iniciar os relatórios de falhas', error);
  }
}
