import { useState } from 'react';

import { NotKnownYet, sendOrFind } from '@/api/sendOrFind';
import { userClient } from '@/api/user/userClient';
import { httpStatus } from '@/platform/http';
import { forgetDeletedPerson, openDeletion } from '@/startup/accountDeletion';
import { isSignInRefused } from '@/startup/expiredSignIn';
import { lookForDeletion } from '@/startup/LostDeletion';

/** Deletes the account, and with it all that the device holds of the person. */
export const useDeleteAccount = () => {
  const [state, setState] = useState<'typing' | 'deleting' | 'failed' | 'unknown' | 'deleted'>('typing');

  const deleteAccount = async () => {
    setState('deleting');
    try {
      await sendDeletion();
    } catch (error) {
      if (error instanceof NotKnownYet) {
        void lookForDeletion();
        return setState('unknown');
      }
      openDeletion.drop();
      return setState('failed');
    }
    await forgetDeletedPerson();
    setState('deleted');
  };

  return { state, deleteAccount, tryAgain: () => setState('typing') };
};

const TRACING = { useCase: 'DELETE_ACCOUNT' } as const;

const sendDeletion = async () => {
  const wasSentBefore = openDeletion.isThere();
  // A sign-in that has expired by now would be taken for an account that is gone.
  if (!wasSentBefore) await userClient.verifyUser(TRACING);
  openDeletion.begin();
  const send = async () => {
    try {
      await userClient.deleteUserAccount(TRACING);
    } catch (error) {
      // The answer to the former one got lost, or another window was faster.
      const isDone = wasSentBefore && httpStatus(error) === 401;
      if (!isDone && !(httpStatus(error) === 404 && (await isGone()))) throw error;
    }
    return true;
  };
  return sendOrFind(send, async () => (await isGone()) || undefined);
};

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
