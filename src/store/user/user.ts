import type { DriverLicenseRecord } from '@/api/driversLicense/driverLicenseRecord';
import type { UserRecord } from '@/api/user/userRecord';
import { onlyDigits } from '@/utils/phone';

import { reducerOf } from '../reducer';
import type { UserMaps } from './addToUser';

export type UserState = {
  completedOnboarding: boolean;
  /** The CPF or other fields are being saved. */
  isLoadingCnh: boolean;
  isLoadingUser: boolean;
  isLoadingUserWithoutDebits: boolean;
  /**
   * The record that names the saved vehicle hasn't come yet. `awaited`: it was requested. `late`: nobody waits for it any
   * longer.
   */
  savedVehicle?: 'awaited' | 'late';
  /** The name typed during onboarding, or the one last saved. */
  name: string;
  user: UserRecord;
};

export type UserAction =
  | { type: 'VERIFY_SMS_CODE_SUCCESS'; user: UserRecord }
  | { type: 'SAVE_USER_NAME'; name: string }
  | { type: 'SAVE_USER_SUCCESS'; user: UserRecord }
  | { type: 'SAVE_USER_CPF_START' | 'SAVE_USER_CPF_ERROR' }
  | { type: 'SAVE_USER_CPF_SUCCESS'; user: UserRecord }
  | { type: 'FETCH_USER_START' | 'FETCH_USER_ERROR' }
  | { type: 'FETCH_USER_SUCCESS'; user?: UserRecord }
  | { type: 'FETCH_USER_WITHOUT_DEBITS_START' | 'FETCH_USER_WITHOUT_DEBITS_ERROR' }
  | { type: 'FETCH_USER_WITHOUT_DEBITS_SUCCESS'; user?: UserRecord }
  | { type: 'UPDATE_USER_START' | 'UPDATE_USER_ERROR' }
  | { type: 'UPDATE_USER_SUCCESS'; user: UserRecord }
  | { type: 'ADD_TO_USER'; changes: UserMaps }
  | { type: 'MARK_SAVED_VEHICLE'; savedVehicle: UserState['savedVehicle'] }
  | { type: 'VERIFY_USER_SUCCESS'; data: { user: UserRecord } }
  | { type: 'FETCH_DRIVER_LICENSE_SUCCESS'; driverLicense: DriverLicenseRecord }
  | { type: 'DELETE_DRIVER_LICENSE_SUCCESS' };

const initialState: UserState = {
  completedOnboarding: false,
  isLoadingCnh: false,
  isLoadingUser: false,
  isLoadingUserWithoutDebits: false,
  name: '',
  user: { blockedFeatures: { CNH_DISABLE_HOME_CARD: false, CNH_MAINTENANCE: false, CNH_SOON: { value: false } } },
};

const set = (fields: Partial<UserState>) => (state: UserState) => ({ ...state, ...fields });

const merged = (state: UserState, user?: UserRecord): UserState => ({
  ...state,
  user: {
    ...state.user,
    ...user,
    // Nobody signs up twice, even if the services learn of the sign-up late.
    completedOnboarding: state.user.completedOnboarding || user?.completedOnboarding,
  },
});

export const user = reducerOf<UserState, UserAction>(initialState, {
  // After the sign-in, the person is known by their phone at once, even before their record comes.
  VERIFY_SMS_CODE_SUCCESS: (state, action) => merged(state, action.user),
  SAVE_USER_NAME: (state, { name }) => ({ ...state, name }),
  SAVE_USER_SUCCESS: (state, action) => ({ ...merged(state, action.user), name: action.user.name ?? '' }),
  SAVE_USER_CPF_START: set({ isLoadingCnh: true }),
  SAVE_USER_CPF_SUCCESS: set({ isLoadingCnh: false }),
  SAVE_USER_CPF_ERROR: set({ isLoadingCnh: false }),
  FETCH_USER_START: set({ isLoadingUser: true }),
  FETCH_USER_SUCCESS: (state, action) => ({ ...merged(state, action.user), isLoadingUser: false }),
  FETCH_USER_ERROR: set({ isLoadingUser: false }),
  FETCH_USER_WITHOUT_DEBITS_START: set({ isLoadingUserWithoutDebits: true }),
  FETCH_USER_WITHOUT_DEBITS_SUCCESS: (state, action) => ({
    ...merged(state, action.user),
    isLoadingUserWithoutDebits: false,
  }),
  FETCH_USER_WITHOUT_DEBITS_ERROR: set({ isLoadingUserWithoutDebits: false }),
  ADD_TO_USER: (state, { changes }) => {
    const { user: record } = state;
    const maps = Object.entries(changes).map(([name, entries]) => [
      name,
      { ...record[name as keyof UserMaps], ...entries },
    ]);
    return { ...state, user: { ...record, ...Object.fromEntries(maps) } };
  },
  MARK_SAVED_VEHICLE: (state, { savedVehicle }) => ({ ...state, savedVehicle }),
  UPDATE_USER_START: set({ isLoadingCnh: true }),
  UPDATE_USER_SUCCESS: (state, action) => ({ ...merged(state, action.user), isLoadingCnh: false }),
  UPDATE_USER_ERROR: set({ isLoadingCnh: false }),
  VERIFY_USER_SUCCESS: (state, { data }) => ({
    ...state,
    user: data.user,
    completedOnboarding: data.user.completedOnboarding ?? false,
  }),
  // The services keep the licence's CPF and state with the person, and so does this record.
  FETCH_DRIVER_LICENSE_SUCCESS: (state, { driverLicense: { cpf, state: uf } }) =>
    cpf ? merged(state, { cpf: onlyDigits(cpf), state: uf ?? state.user.state }) : state,
  DELETE_DRIVER_LICENSE_SUCCESS: (state) => merged(state, { cpf: undefined, state: undefined }),
});
