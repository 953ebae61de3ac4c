import { whenRefused } from '@/api/serviceClient';
import { userClient } from '@/api/user/userClient';
import { isPaying } from '@/hooks/checkout/runningPayment';
import { getSignUpStage } from '@/hooks/signUp/getSignUpStage';
import { httpStatus } from '@/platform/http';
import { personState } from '@/platform/personState';
import { store } from '@/store/store';

import { forgetDeletedPerson } from './accountDeletion';

/** What the services answer to a sign-in that they don't accept any more. */
const REFUSALS: unknown[] = [401, 403, 404];

export const isSignInRefused = (error: unknown) => REFUSALS.includes(httpStatus(error));

/**
 * How the sign-in came to its end while the app was open. Once it has expired, what the device keeps is still the person's,
 * and a card that was being charged may have paid: nobody will hear of that here.
 */
export const endedSignIn = personState<'expired' | 'expiredWhileCharging' | 'deleted' | undefined>(() => undefined);

/** Says whether a sign-in is refused because the account was deleted, and tells the person, who had no answer to that. */
export const hasBeenDeleted = async () => {
  const isDeleted = await forgetDeletedPerson();
  if (isDeleted) endedSignIn.set('deleted');
  return isDeleted;
};

let isAsking = false;

/** One service may refuse a call for reasons of its own: who the person is, another one knows. */
whenRefused(async () => {
  if (isAsking || getSignUpStage() === 'signedOut') return;
  isAsking = true;
  try {
    await userClient.verifyUser();
  } catch (error) {
    // Whoever has just deleted their account is refused, too.
    if (!isSignInRefused(error) || getSignUpStage() === 'signedOut' || (await hasBeenDeleted())) return;
    const isCharging = isPaying() && store.getState().checkout.selectedPaymentMethods.includes('CREDIT_CARD');
    endedSignIn.set(isCharging ? 'expiredWhileCharging' : 'expired');
  } finally {
    isAsking = false;
  }
});
