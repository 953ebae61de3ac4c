import type { DriverLicenseRecord } from '@/api/driversLicense/driverLicenseRecord';
import type { UserConsent, UserPermission } from '@/api/permissions/permissionsApi';

import { reducerOf } from '../reducer';

/** The driver's licence that the app last got, for what reads it outside the query. */
export type DriverLicenseState = DriverLicenseRecord & {
  isLoadingDriverLicense: boolean;
  /** Turns with each press of the check box that asks for news, so that all of them read the stored wish again. */
  isWarnCheckBoxSelected: boolean;
  /** The person took the licence out of the app. The next one that is set up ends that. */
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
  // Nothing of the former licence stays: it may be somebody else's.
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

/** What the licence shows after a check of the face that failed here. */
export const FAILED_CHECK = { id: 0, status: 'ERROR', isPermissionError: true } as const;
