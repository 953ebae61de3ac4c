import { whenRefused } from '@/api/serviceClient';
import { userClient } from '@/api/user/userClient';
import { isPaying } from '@/hooks/checkout/runningPayment';
import { getSignUpStage } from '@/hooks/signUp/getSignUpStage';
import { httpStatus } from '@/platform/http';
import { personState } from '@/platform/personState';
import { store } from '@/store/store';

import { forgetDeletedPerson } from './accountDeletion';

/** The services' answers to a sign-in that they no longer accept. */
const REFUSALS: unknown[] = [401, 403, 404];

export const isSignInRefused = (error: unknown) => REFUSALS.includes(httpStatus(error));

/**
 * How the sign-in ended while the app was open. After it has expired, the data on the device still belong to the person. A
 * card payment that was under way may have gone through, and the app won't learn the result.
 */
export const endedSignIn = personState<'expired' | 'expiredWhileCharging' | 'deleted' | undefined>(() => undefined);

/**
 * Returns whether a sign-in is refused because the account was deleted. If so, it tells the person, who hasn't had an
 * answer yet.
 */
export const hasBeenDeleted = async () => {
  const isDeleted = await forgetDeletedPerson();
  if (isDeleted) endedSignIn.set('deleted');
  return isDeleted;
};

let isAsking = false;

/** One service may refuse a request for its own reasons. Another service knows whether the sign-in is still good. */
whenRefused(async () => {
  if (isAsking || getSignUpStage() === 'signedOut') return;
  isAsking = true;
  try {
    await userClient.verifyUser();
  } catch (error) {
    // The services also refuse a person who has just deleted their account.
    if (!isSignInRefused(error) || getSignUpStage() === 'signedOut' || (await hasBeenDeleted())) return;
    const isCharging = isPaying() && store.getState().checkout.selectedPaymentMethods.includes('CREDIT_CARD');
    endedSignIn.set(isCharging ? 'expiredWhileCharging' : 'expired');
  } finally {
    isAsking = false;
  }
});
