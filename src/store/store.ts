import { type Action, applyMiddleware, combineReducers, legacy_createStore, type Reducer } from 'redux';
import { thunk, type ThunkAction, type ThunkDispatch } from 'redux-thunk';

import { auth } from './auth/auth';
import { blocks } from './blocks/blocks';
import { onboarding } from './onboarding/onboarding';
import { ui } from './ui/ui';
import { user } from './user/user';

const slices = combineReducers({ ui, auth, user, onboarding, blocks });

/** App-wide state. Signing out hands every slice no state, so that nothing of the former user stays. */
export const rootReducer: Reducer<RootState> = (state, action) =>
  slices(action.type === 'LOGOUT_SUCCESS' ? undefined : state, action as never);

export const store = legacy_createStore(rootReducer, undefined, applyMiddleware(thunk));

export type RootState = ReturnType<typeof slices>;
export type Dispatch = ThunkDispatch<RootState, undefined, Action>;
export type Thunk<Result> = ThunkAction<Result, RootState, undefined, Action>;
