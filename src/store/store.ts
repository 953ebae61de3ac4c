import { applyMiddleware, combineReducers, legacy_createStore, type Reducer } from 'redux';
import { thunk, type ThunkAction, type ThunkDispatch } from 'redux-thunk';

import { auth, type AuthAction } from './auth/auth';
import { blocks, type BlocksAction } from './blocks/blocks';
import { checkout, type CheckoutAction } from './checkout/checkout';
import { crlv, type CrlvAction } from './crlv/crlv';
import { type DriverLicenseAction, driverLicenseReducer } from './driverLicense/driverLicense';
import { framings, type FramingsAction } from './framings/framings';
import { lateData, type LateDataAction } from './lateData/lateData';
import { licensePlate, type LicensePlateAction } from './licensePlate/licensePlate';
import { onboarding, type OnboardingAction } from './onboarding/onboarding';
import { permissions, type PermissionsAction } from './permissions/permissions';
import { ui, type UiAction } from './ui/ui';
import { user, type UserAction } from './user/user';

const slices = combineReducers({
  ui,
  auth,
  user,
  licensePlate,
  onboarding,
  permissions,
  driverLicense: driverLicenseReducer,
  blocks,
  framings,
  lateData,
  checkout,
  crlv,
});

type SliceAction =
  | AuthAction
  | BlocksAction
  | CheckoutAction
  | CrlvAction
  | DriverLicenseAction
  | FramingsAction
  | LateDataAction
  | LicensePlateAction
  | OnboardingAction
  | PermissionsAction
  | UiAction
  | UserAction;

/** A request with a `_SUCCESS` also has a `_START` and an `_ERROR`, even if no slice reads them. */
type Request<Type = SliceAction['type']> = Type extends `${infer Name}_SUCCESS` ? Name : never;
type RequestStep = Exclude<`${Request}_START` | `${Request}_ERROR`, SliceAction['type']>;

/** All actions. A misspelt one doesn't compile. */
export type AppAction = SliceAction | { type: RequestStep };
export type RequestName = Request;

/** App-wide state. After signing out or in, nothing of the former person is left: their slices start anew. */
export const rootReducer: Reducer<RootState, AppAction> = (state, action) =>
  slices(action.type === 'LOGOUT_SUCCESS' ? undefined : withoutPerson(state, action), action as never);

/** The screens before the sign-in don't belong to the former person. Their texts, choices and pending link stay. */
const withoutPerson = (state: RootState | undefined, { type }: AppAction) =>
  state && type === 'VERIFY_SMS_CODE_SUCCESS'
    ? ({ ui: state.ui, auth: state.auth, onboarding: state.onboarding } as RootState)
    : state;

const created = legacy_createStore(rootReducer, undefined, applyMiddleware(thunk));

export const store = created as Omit<typeof created, 'dispatch'> & { dispatch: Dispatch };

export type RootState = ReturnType<typeof slices>;
export type Dispatch = ThunkDispatch<RootState, undefined, AppAction>;
export type Thunk<Result> = ThunkAction<Result, RootState, undefined, AppAction>;
