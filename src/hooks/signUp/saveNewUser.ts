import { sendEventBraze, sendEventFirebase, setUserEmailBraze, setUserProperties } from '@/analytics/analytics';
import type { UserRecord } from '@/api/user/userRecord';
import { reportError } from '@/platform/crashReporter';
import { httpStatus } from '@/platform/http';
import { personState } from '@/platform/personState';
import { performSignup } from '@/store/onboarding/performSignup';
import { store } from '@/store/store';
import { saveUser } from '@/store/user/actions';

import { getSignUpStage } from './getSignUpStage';
import { tellName } from './tellName';
import { typedSignUp } from './typedSignUp';
import { refusedUser, unsavedUser } from './unsavedUser';

type NewUser = {
  name: string;
  email: string;
  /** This is the last step. The sign-up ends as soon as the data are saved. */
  isLastStep?: boolean;
};

/**
 * Saves a new person's data after they have accepted the terms. They don't have to wait for it. Data that can't be saved
 * now stay on the device, and are sent again later or at the next start. It never fails, and returns whether the data are
 * saved.
 */
export const saveNewUser = ({ name, email, isLastStep }: NewUser) => {
  const fields: UserRecord = {
    name: name.trim(),
    email,
    completedOnboarding: true,
    firstLogin: true,
    acceptTerms: true,
  };
  if (isLastStep) fields.withoutCnh = true;
  unsavedUser.keep(fields);
  return send(fields);
};

/** Sends the data that are still on the device, if there are any. Newer data from the services have priority. */
export const sendUnsavedUser = async () => {
  const { name, email, firstLogin } = store.getState().user.user;
  const unsaved = unsavedUser.get();
  if (!unsaved || getSignUpStage() === 'signedOut') return;
  await send({
    ...unsaved,
    name: name || unsaved.name,
    email: email || unsaved.email,
    firstLogin: firstLogin ?? unsaved.firstLogin,
  });
};

const NEXT_TRY = 30_000;

let timer: ReturnType<typeof setTimeout> | undefined;
/**
 * Cleared when the person signs out. If the services refuse the data after that, the next person isn't asked about them.
 */
const latest = personState<UserRecord | undefined>(() => undefined);

const send = async (fields: UserRecord) => {
  clearTimeout(timer);
  latest.set(fields);
  refusedUser.set(undefined);
  show(fields);
  try {
    await store.dispatch(saveUser(fields, TRACING));
  } catch (error) {
    reportError('Erro ao salvar nome e e-mail', error);
    const status = httpStatus(error) ?? 500;
    if (status >= 500 || status === TOO_MANY) timer = setTimeout(sendUnsavedUser, NEXT_TRY);
    // The services would refuse the same data again.
    else if (status !== SIGNED_OUT && fields === latest.get()) refusedUser.set(fields);
    return false;
  }
  const corrected = latest.get();
  if (fields !== corrected) {
    // Meanwhile the person has gone back and corrected the data, or has signed out.
    if (corrected) show(corrected);
    return true;
  }
  unsavedUser.forget();
  typedSignUp.forget();
  tellAnalytics(fields);
  if (fields.withoutCnh) {
    sendEventFirebase('app_event_signup');
    void performSignup(TRACING);
  }
  return true;
};

const SIGNED_OUT = 401;
const TOO_MANY = 429;

const show = (user: UserRecord) => store.dispatch({ type: 'UPDATE_USER_SUCCESS', user });

const TRACING = { useCase: 'EMAIL_SAVE_USER' } as const;

const tellAnalytics = ({ name = '', email = '' }: UserRecord) => {
  setUserProperties({ EMAIL: email });
  sendEventBraze('VISUALIZOU_A_TELA_DE_EMAIL', { EMAIL: email });
  setUserEmailBraze(email);
  tellName(name);
};
