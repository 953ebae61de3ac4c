import { useState } from 'react';

import { NotKnownYet, sendOrFind } from '@/api/sendOrFind';
import { userClient } from '@/api/user/userClient';
import { httpStatus } from '@/platform/http';
import { forgetDeletedPerson, openDeletion } from '@/startup/accountDeletion';
import { isSignInRefused } from '@/startup/expiredSignIn';
import { lookForDeletion } from '@/startup/LostDeletion';

/** Deletes the account and all the person's data on the device. */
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
  // An expired sign-in would look the same as a deleted account, so this checks the sign-in first.
  if (!wasSentBefore) await userClient.verifyUser(TRACING);
  openDeletion.begin();
  const send = async () => {
    try {
      await userClient.deleteUserAccount(TRACING);
    } catch (error) {
      // The answer to the first request got lost, or another window has already deleted the account.
      const isDone = wasSentBefore && httpStatus(error) === 401;
      if (!isDone && !(httpStatus(error) === 404 && (await isGone()))) throw error;
    }
    return true;
  };
  return sendOrFind(send, async () => (await isGone()) || undefined);
};

/** True if the services no longer know this person, although their sign-in worked a moment ago. */
const isGone = async () => {
  try {
    await userClient.verifyUser(TRACING);
    return false;
  } catch (error) {
    if (isSignInRefused(error)) return true;
    throw error;
  }
};
