import type { UserRecord } from '@/api/user/userRecord';

import { reducerOf } from '../reducer';

export type UserState = {
  completedOnboarding: boolean;
  isLoadingUser: boolean;
  /** The name typed during onboarding, or the one last saved. */
  name: string;
  user: UserRecord;
};

export type UserAction =
  | { type: 'SAVE_USER_NAME'; name: string }
  | { type: 'SAVE_USER_START' | 'SAVE_USER_ERROR' }
  | { type: 'SAVE_USER_SUCCESS'; user: UserRecord }
  | { type: 'FETCH_USER_START' | 'FETCH_USER_ERROR' }
  | { type: 'FETCH_USER_SUCCESS'; user: UserRecord }
  | { type: 'UPDATE_USER_START' | 'UPDATE_USER_ERROR' }
  | { type: 'UPDATE_USER_SUCCESS'; user: UserRecord }
  | { type: 'VERIFY_USER_START' | 'VERIFY_USER_ERROR' }
  | { type: 'VERIFY_USER_SUCCESS'; data: { user: UserRecord } };

const initialState: UserState = {
  completedOnboarding: false,
  isLoadingUser: false,
  name: '',
  user: { blockedFeatures: { CNH_DISABLE_HOME_CARD: false, CNH_MAINTENANCE: false, CNH_SOON: { value: false } } },
};

const merged = (state: UserState, user: UserRecord) => ({ ...state, user: { ...state.user, ...user } });

export const user = reducerOf<UserState, UserAction>(initialState, {
  SAVE_USER_NAME: (state, { name }) => ({ ...state, name }),
  SAVE_USER_SUCCESS: (state, action) => ({ ...merged(state, action.user), name: action.user.name ?? '' }),
  FETCH_USER_START: (state) => ({ ...state, isLoadingUser: true }),
  FETCH_USER_SUCCESS: (state, action) => ({ ...merged(state, action.user), isLoadingUser: false }),
  FETCH_USER_ERROR: (state) => ({ ...state, isLoadingUser: false }),
  UPDATE_USER_SUCCESS: (state, action) => merged(state, action.user),
  VERIFY_USER_SUCCESS: (state, { data }) => ({
    ...state,
    user: data.user,
    completedOnboarding: data.user.completedOnboarding ?? false,
  }),
});
