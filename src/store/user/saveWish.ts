import type { TracingOptions } from '@/api/tracing/tracing';
import type { UserRecord } from '@/api/user/userRecord';

import type { Thunk } from '../store';
import { readUser, updateUser } from './actions';

/** Saves what a switch was moved to. Before that fails it looks at the account: the answer alone may have got lost. */
export const saveWish =
  (fields: UserRecord, tracing: TracingOptions, isSaved: (user: UserRecord) => boolean): Thunk<Promise<void>> =>
  async (dispatch) => {
    try {
      await dispatch(updateUser(fields, tracing));
    } catch (error) {
      const user = await dispatch(readUser()).catch(() => undefined);
      if (!user || !isSaved(user)) throw error;
    }
  };
