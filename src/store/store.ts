import { type Action, applyMiddleware, combineReducers, legacy_createStore, type Reducer } from 'redux';
import { thunk, type ThunkAction, type ThunkDispatch } from 'redux-thunk';

import { auth } from './auth/auth';
import { blocks } from './blocks/blocks';
import { checkout } from './checkout/checkout';
import { crlv } from './crlv/crlv';
import { framings } from './framings/framings';
import { lateData } from './lateData/lateData';
import { licensePlate } from './licensePlate/licensePlate';
import { onboarding } from './onboarding/onboarding';
import { permissions } from './permissions/permissions';
import { ui } from './ui/ui';
import { user } from './user/user';

const slices = combineReducers({
  ui,
  auth,
  user,
  licensePlate,
  onboarding,
  permissions,
  blocks,
  framings,
  lateData,
  checkout,
  crlv,
});

/** App-wide state. Who signs out, or in, leaves nothing of a person behind: their slices start anew. */
export const rootReducer: Reducer<RootState> = (state, action) =>
  slices(action.type === 'LOGOUT_SUCCESS' ? undefined : withoutPerson(state, action), action as never);

/** The way to the sign-in is not the former person's: its texts, choices and pending link stay. */
const withoutPerson = (state: RootState | undefined, { type }: Action) =>
  state && type === 'VERIFY_SMS_CODE_SUCCESS'
    ? ({ ui: state.ui, auth: state.auth, onboarding: state.onboarding } as RootState)
    : state;

export const store = legacy_createStore(rootReducer, undefined, applyMiddleware(thunk));

export type RootState = ReturnType<typeof slices>;
export type Dispatch = ThunkDispatch<RootState, undefined, Action>;
export type Thunk<Result> = ThunkAction<Result, RootState, undefined, Action>;
