import { hasNotCompletedAction } from '@/api/user/completedActions';
import type { UserRecord } from '@/api/user/userRecord';
import { personState } from '@/platform/personState';
import type { Dispatch } from '@/store/store';
import { updateUser } from '@/store/user/actions';

/** When the invitation last showed, also where the services couldn't note it. */
const lastShown = personState<string | undefined>(() => undefined);

/** Opens the caller's invitation in place of leaving its screen, once in 14 days. Says so when it did. */
export const shouldShowInviteDrawer = (
  { completedActions }: UserRecord,
  setOpen: (isOpen: boolean) => void,
  dispatch: Dispatch,
  isAllowed = true,
) => {
  const isDue = [completedActions?.inviteFriendsDrawer?.date, lastShown.get()].every((date) =>
    hasNotCompletedAction(date, 'biweekly'),
  );
  if (!isDue || !isAllowed) return undefined;
  const date = new Date().toISOString();
  lastShown.set(date);
  setOpen(true);
  dispatch(updateUser({ completedActions: { ...completedActions, inviteFriendsDrawer: { date } } })).catch(
    () => undefined,
  );
  return true;
};
