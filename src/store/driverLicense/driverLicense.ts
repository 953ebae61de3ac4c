import type { DriverLicenseRecord } from '@/api/driversLicense/driverLicenseRecord';
import type { UserConsent, UserPermission } from '@/api/permissions/permissionsApi';

import { reducerOf } from '../reducer';

/** The last driver's licence that the app got, for code that reads it outside the query. */
export type DriverLicenseState = DriverLicenseRecord & {
  isLoadingDriverLicense: boolean;
  /** Changes with each press of the check box that asks for news. Then all these boxes read the stored choice again. */
  isWarnCheckBoxSelected: boolean;
  /** The person removed the licence from the app. Setting up another one ends this. */
  deleted: boolean;
};

export type DriverLicenseAction =
  | { type: 'FETCH_DRIVER_LICENSE_START' | 'FETCH_DRIVER_LICENSE_ERROR' }
  | { type: 'FETCH_DRIVER_LICENSE_SUCCESS'; driverLicense: DriverLicenseRecord }
  | { type: 'DELETE_DRIVER_LICENSE_SUCCESS' }
  | { type: 'UPDATE_CHECKBOX' }
  | { type: 'VALIDATE_SELFIE_SUCCESS'; userPermission?: UserPermission }
  | { type: 'VALIDATE_SELFIE_ERROR'; isPermissionError: boolean; skippedCNHAuth: boolean }
  | { type: 'SAVE_USER_CONSENT_SUCCESS'; userConsent: UserConsent };

const initialState: DriverLicenseState = {
  verySeriousInfractions: 0,
  score: 0,
  registrationNumber: null,
  status: '',
  situation: '',
  breakdown: null,
  mocked: true,
  permission: {},
  consent: {},
  isLoadingDriverLicense: false,
  isWarnCheckBoxSelected: false,
  deleted: false,
};

export const driverLicenseReducer = reducerOf<DriverLicenseState, DriverLicenseAction>(initialState, {
  FETCH_DRIVER_LICENSE_START: (state) => ({ ...state, isLoadingDriverLicense: true }),
  // Nothing of the former licence stays, because it may belong to somebody else.
  FETCH_DRIVER_LICENSE_SUCCESS: ({ isWarnCheckBoxSelected }, { driverLicense }) => ({
    ...initialState,
    ...driverLicense,
    isWarnCheckBoxSelected,
  }),
  FETCH_DRIVER_LICENSE_ERROR: (state) => ({ ...state, isLoadingDriverLicense: false }),
  DELETE_DRIVER_LICENSE_SUCCESS: () => ({ ...initialState, deleted: true }),
  UPDATE_CHECKBOX: (state) => ({ ...state, isWarnCheckBoxSelected: !state.isWarnCheckBoxSelected }),
  VALIDATE_SELFIE_SUCCESS: (state, { userPermission }) =>
    userPermission?.status ? { ...state, permission: { id: 0, status: userPermission.status } } : state,
  VALIDATE_SELFIE_ERROR: (state, { isPermissionError, skippedCNHAuth }) => {
    if (isPermissionError) return { ...state, permission: FAILED_CHECK };
    return skippedCNHAuth ? { ...state, permission: { ...state.permission, skippedCNHAuth } } : state;
  },
  SAVE_USER_CONSENT_SUCCESS: (state, { userConsent: { status, consent } }) =>
    consent.domain === 'drivers-license' ? { ...state, consent: { id: consent.id, status } } : state,
});

/** What the licence shows after a check of the face that failed in the app. */
export const FAILED_CHECK = { id: 0, status: 'ERROR', isPermissionError: true } as const;
