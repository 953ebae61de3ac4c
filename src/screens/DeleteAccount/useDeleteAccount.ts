import { useState } from 'react';

import { forgetEventsUser, sendEventAndBraze, sendEventFirebase, sendEveryEvent } from '@/analytics/analytics';
import { removeOrLook } from '@/api/removeOrLook';
import { userClient } from '@/api/user/userClient';
import { isSignInRefused } from '@/startup/expiredSignIn';
import { logout } from '@/store/auth/auth';
import { useAppDispatch } from '@/store/hooks';

/** Deletes the account, and with it all that the device holds of the person. */
export const useDeleteAccount = () => {
  const dispatch = useAppDispatch();
  const [state, setState] = useState<'typing' | 'deleting' | 'failed' | 'deleted'>('typing');

  const deleteAccount = async () => {
    setState('deleting');
    try {
      await removeOrLook(() => userClient.deleteUserAccount(TRACING), isGone);
    } catch {
      return setState('failed');
    }
    sendEventAndBraze('APAGOU_CONTA_TARVIO');
    sendEventFirebase('app_profile_delete');
    await dispatch(logout());
    void forgetEventsUser()
      .then(sendEveryEvent)
      .catch(() => undefined);
    setState('deleted');
  };

  return { state, deleteAccount, tryAgain: () => setState('typing') };
};

const TRACING = { useCase: 'DELETE_ACCOUNT' } as const;

/** The services know nobody any more who was signed in a moment ago. */
const isGone = async () => {
  try {
    await userClient.verifyUser(TRACING);
    return false;
  } catch (error) {
    if (isSignInRefused(error)) return true;
    throw error;
  }
};
