import { hasNotCompletedAction } from '@/api/user/completedActions';
import type { UserRecord } from '@/api/user/userRecord';
import type { Dispatch } from '@/store/store';
import { noteShown } from '@/store/user/addToUser';

/** Opens the caller's invitation in place of leaving its screen, once in 14 days. Says so when it did. */
export const shouldShowInviteDrawer = (
  { completedActions }: UserRecord,
  setOpen: (isOpen: boolean) => void,
  dispatch: Dispatch,
  isAllowed = true,
) => {
  if (!isAllowed || !hasNotCompletedAction(completedActions?.inviteFriendsDrawer?.date, 'biweekly')) return undefined;
  setOpen(true);
  void dispatch(noteShown('inviteFriendsDrawer'));
  return true;
};
