import type { UserRecord } from '@/api/user/userRecord';
import { getMMKVInstance } from '@/platform/fastStore';
import { personState } from '@/platform/personState';

const KEY = 'signUp.unsavedUser';

/** What a new person said of themselves and the services don't know yet. Who has such a record has finished signing up. */
export const unsavedUser = {
  keep: (fields: UserRecord) => getMMKVInstance().set(KEY, JSON.stringify(fields)),
  get: () => JSON.parse(getMMKVInstance().getString(KEY) ?? 'null') as UserRecord | null,
  forget: () => void getMMKVInstance().remove(KEY),
};

/** What the services won't take of it: the person is asked for it again. */
export const refusedUser = personState<UserRecord | undefined>(() => undefined);
