import {
  logEvent,
  logTarvioEvent,
  sendEvent,
  sendEventBraze,
  sendEventFirebase,
  sendUserPropertyToFirebase,
} from '@/analytics/analytics';
import type { TracingOptions } from '@/api/tracing/tracing';
import { reportError } from '@/platform/crashReporter';
import { personState } from '@/platform/personState';

import { store } from '../store';
import { updateUser } from '../user/actions';

const running = personState(() => Promise.resolve());

/**
 * Completes a sign-up, once. From the next start on, the person isn't new. Nobody waits for this or is told of a failure.
 */
export const performSignup = (tracing?: TracingOptions) => {
  const next = running.get().then(() => close(tracing));
  running.set(next);
  return next;
};

const close = async (tracing?: TracingOptions) => {
  if (store.getState().user.user.firstLogin === false) return undefined;
  try {
    await store.dispatch(updateUser({ firstLogin: false }, tracing));
  } catch (error) {
    return reportError('Erro ao concluir o cadastro', error);
  }
  sendEvent('SIGNUP');
  logEvent('SIGNUP');
  sendEventBraze('VISUALIZOU_A_HOME_SIGNUP');
  sendEventFirebase('app_event_completedSignup');
  sendUserPropertyToFirebase('sign_up_date', Math.floor(Date.now() / 1000) * 1000);
  return logTarvioEvent('VISUALIZOU_A_HOME_SIGNUP');
};
