import { setUserProperties } from '@/analytics/analytics';
import { type ConsentStatus, permissionsApi } from '@/api/permissions/permissionsApi';
import { sendOrFind } from '@/api/sendOrFind';
import type { TracingOptions } from '@/api/tracing/tracing';
import { getMMKVInstance } from '@/platform/fastStore';
import { MMKVPermissionsKeys } from '@/platform/permissionFlags';

import { announced } from '../announced';
import { changeShownLicense } from '../driverLicense/actions';
import { FAILED_CHECK } from '../driverLicense/driverLicense';
import type { Thunk } from '../store';

export const getUserPermissions = (tracing?: TracingOptions) =>
  announced('GET_USER_PERMISSIONS', async (dispatch) => {
    const { data } = await permissionsApi.getUserPermissions(tracing);
    dispatch({ type: 'GET_USER_PERMISSIONS_SUCCESS', userPermissions: data });
    return data;
  });

export const getUserConsents = (tracing?: TracingOptions) =>
  announced('GET_USER_CONSENTS', async (dispatch) => {
    const { data } = await permissionsApi.getUserConsents(tracing);
    dispatch({ type: 'GET_USER_CONSENTS_SUCCESS', userConsents: data });
    const current = data['drivers-license']?.[0];
    if (current) setUserProperties({ CONSENT: current.status });
    return data;
  });

/** Screens that show the licence load it again after this, because its contents depend on the consent. */
export const saveUserConsent = (consentId: number, status: ConsentStatus, tracing?: TracingOptions) =>
  announced('SAVE_USER_CONSENT', async (dispatch) => {
    const userConsent = await sendOrFind(
      () => permissionsApi.saveUserConsent(consentId, status, tracing),
      async () => {
        const [current] = (await permissionsApi.getUserConsents(tracing)).data['drivers-license'] ?? [];
        // It doesn't matter when that was decided: it is what the person wants.
        return current?.status === status
          ? { status, consent: { id: consentId, domain: 'drivers-license' } }
          : undefined;
      },
    );
    dispatch({ type: 'SAVE_USER_CONSENT_SUCCESS', userConsent });
    if (userConsent.consent.domain === 'drivers-license') {
      changeShownLicense({ consent: { id: userConsent.consent.id, status: userConsent.status } });
      setUserProperties({ CONSENT: userConsent.status });
    }
    return userConsent;
  });

/** Keeps the result of a face check for the licence: it failed in the app, it was put off, or neither. */
export const validateSelfieError =
  (isPermissionError: boolean, skippedCNHAuth: boolean): Thunk<void> =>
  (dispatch) => {
    const store = getMMKVInstance();
    store.set(MMKVPermissionsKeys.isPermissionError, isPermissionError);
    store.set(MMKVPermissionsKeys.skippedCNHAuth, skippedCNHAuth);
    if (isPermissionError) changeShownLicense({ permission: FAILED_CHECK });
    dispatch({ type: 'VALIDATE_SELFIE_ERROR', isPermissionError, skippedCNHAuth });
  };
