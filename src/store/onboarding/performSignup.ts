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

import { store } from '../store';
import { updateUser } from '../user/actions';

/** Closes a sign-up: from the next start on, the person is no newcomer. Nobody is kept waiting or told of a failure. */
export const performSignup = async (tracing?: TracingOptions) => {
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
  logTarvioEvent('VISUALIZOU_A_HOME_SIGNUP');
};
