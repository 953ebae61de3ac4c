import { setUserEmailBraze, setUserProperties } from '@/analytics/analytics';
import { tellName } from '@/hooks/signUp/tellName';
import { reportError } from '@/platform/crashReporter';
import { store } from '@/store/store';
import { updateUser } from '@/store/user/actions';

import { type PaymentExecutionInput, typedIdentity } from './payments';

/** Saves the name and e-mail if the person's record doesn't have them. The payment doesn't wait for that. */
export const saveIdentity = (input: PaymentExecutionInput) => {
  const { user } = input;
  if (user.name && user.email) return;
  const typed = typedIdentity(input);
  const name = user.name || typed.name;
  const email = user.email || typed.email;
  // An empty text would overwrite data that the services may have.
  const fields = { ...(name && { name }), ...(email && { email }) };
  store.dispatch(updateUser(fields, { useCase: 'EMAIL_SAVE_USER' })).catch((error) => {
    reportError('Error saving user in checkout', error);
  });
  if (name) tellName(name);
  if (!email) return;
  setUserProperties({ EMAIL: email });
  setUserEmailBraze(email);
};
