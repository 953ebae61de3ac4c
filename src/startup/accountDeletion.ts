import { forgetEventsUser, sendEventAndBraze, sendEventFirebase, sendEveryEvent } from '@/analytics/analytics';
import { WAITS } from '@/api/waits';
import { getMMKVInstance } from '@/platform/fastStore';
import { logout } from '@/store/auth/auth';
import { store } from '@/store/store';

const KEY = 'account.isDeletionOpen';
const SENT_AT = 'account.deletionSentAt';

/**
 * A deletion of the account that was sent, until somebody says how it ended. The device remembers it: where no answer came,
 * a sign-in that is refused afterwards tells that it was done.
 */
export const openDeletion = {
  begin: () => {
    getMMKVInstance().set(KEY, true);
    getMMKVInstance().set(SENT_AT, Date.now());
  },
  isThere: () => getMMKVInstance().getBoolean(KEY) === true,
  /** When it can no longer get through. */
  end: () => (getMMKVInstance().getNumber(SENT_AT) ?? 0) + WAITS.underWay,
  drop: () => void getMMKVInstance().remove(KEY),
};

/**
 * Ends a deletion that was done: all that the device holds of the person goes with their account. Says whether there was
 * one, for who hears of it first.
 */
export const forgetDeletedPerson = async () => {
  if (!openDeletion.isThere()) return false;
  openDeletion.drop();
  sendEventAndBraze('APAGOU_CONTA_TARVIO');
  sendEventFirebase('app_profile_delete');
  await store.dispatch(logout());
  void forgetEventsUser()
    .then(sendEveryEvent)
    .catch(() => undefined);
  return true;
};
