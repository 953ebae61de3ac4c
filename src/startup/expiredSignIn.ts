import { whenRefused } from '@/api/serviceClient';
import { userClient } from '@/api/user/userClient';
import { isPaying } from '@/hooks/checkout/runningPayment';
import { getSignUpStage } from '@/hooks/signUp/getSignUpStage';
import { httpStatus } from '@/platform/http';
import { personState } from '@/platform/personState';
import { store } from '@/store/store';

/** What the services answer to a sign-in that they don't accept any more. */
const REFUSALS: unknown[] = [401, 403, 404];

export const isSignInRefused = (error: unknown) => REFUSALS.includes(httpStatus(error));

/**
 * Set once the sign-in has come to its end while the app was open. What the device keeps is still the person's. A card that
 * was being charged may have paid: nobody will hear of it here.
 */
export const expiredSignIn = personState<{ isCharging: boolean } | undefined>(() => undefined);

let isAsking = false;

/** One service may refuse a call for reasons of its own: who the person is, another one knows. */
whenRefused(async () => {
  if (isAsking || getSignUpStage() === 'signedOut') return;
  isAsking = true;
  try {
    await userClient.verifyUser();
  } catch (error) {
    // Whoever has just deleted their account is refused, too.
    if (!isSignInRefused(error) || getSignUpStage() === 'signedOut') return;
    const { selectedPaymentMethods } = store.getState().checkout;
    expiredSignIn.set({ isCharging: isPaying() && selectedPaymentMethods.includes('CREDIT_CARD') });
  } finally {
    isAsking = false;
  }
});
