import { useState } from 'react';

import { forgetEventsUser, sendEventAndBraze, sendEventFirebase, sendEveryEvent } from '@/analytics/analytics';
import { userClient } from '@/api/user/userClient';
import { logout } from '@/store/auth/auth';
import { useAppDispatch } from '@/store/hooks';

/** Deletes the account, and with it all that the device holds of the person. */
export const useDeleteAccount = () => {
  const dispatch = useAppDispatch();
  const [state, setState] = useState<'typing' | 'deleting' | 'failed' | 'deleted'>('typing');

  const deleteAccount = async () => {
    setState('deleting');
    try {
      await userClient.deleteUserAccount({ useCase: 'DELETE_ACCOUNT' });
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
