import { saveOrFind } from '@/api/sendOrFind';
import type { TracingOptions } from '@/api/tracing/tracing';
import type { UserRecord } from '@/api/user/userRecord';

import type { Thunk } from '../store';
import { readUser, updateUser } from './actions';

/** Saves what the person changed about themselves. If only the answer got lost, their record tells that it is saved. */
export const saveOrFindUser =
  (fields: UserRecord, tracing: TracingOptions, isSaved: (user: UserRecord) => boolean): Thunk<Promise<unknown>> =>
  (dispatch) =>
    saveOrFind<unknown>(
      () => dispatch(updateUser(fields, tracing)),
      async () => {
        const user = await dispatch(readUser(tracing));
        return user && isSaved(user) ? user : undefined;
      },
      [0],
    );
