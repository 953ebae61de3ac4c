import { driverLicenseApi } from '@/api/driversLicense/driverLicenseApi';
import { type DriverLicenseRecord, readLicenseError } from '@/api/driversLicense/driverLicenseRecord';
import { queryClient } from '@/api/queryClient';
import { removeOrLook } from '@/api/removeOrLook';
import type { TracingOptions } from '@/api/tracing/tracing';
import { getMMKVInstance } from '@/platform/fastStore';
import { httpStatus } from '@/platform/http';
import { MMKVPermissionsKeys } from '@/platform/permissionFlags';
import { onlyDigits } from '@/utils/phone';

import { announced } from '../announced';
import type { Dispatch } from '../store';
import { type DriverLicenseAction, FAILED_CHECK } from './driverLicense';

/** The data that set up a licence or correct it. */
export type LicenseSetup = { state: string; cpf: string; [field: string]: string | boolean | undefined };

/** Loads the licence, or sets it up if a body is given, and shows it everywhere. A failure changes nothing. */
export const fetchDriverLicense = (state: string, body?: LicenseSetup | null, tracing?: TracingOptions) =>
  announced('FETCH_DRIVER_LICENSE', async (dispatch, getState) => {
    const { cpf: askedFor } = getState().user.user;
    const { data } = await driverLicenseApi.fetchDriverLicense(state, body, tracing);
    const { cpf } = getState().user.user;
    // Meanwhile the licence was deleted, or another one was set up.
    if (!body && cpf !== askedFor) return data;
    if (body) forgetFailedCheck();
    return showDriverLicense(dispatch, data, cpf);
  });

/** Sets up the licence with the data of its QR code. */
export const setupDriverLicenseQRCode = (binBase64: string, tracing?: TracingOptions) =>
  announced('FETCH_DRIVER_LICENSE', async (dispatch) => {
    const { data } = await driverLicenseApi.setupDriverLicenseQRCode(binBase64, tracing);
    forgetFailedCheck();
    return showDriverLicense(dispatch, data.result);
  });

/** Removes the licence from the app. If that fails, the licence stays everywhere and the caller gets the error. */
export const deleteDriversLicense = (tracing?: TracingOptions) =>
  announced('DELETE_DRIVER_LICENSE', async (dispatch, getState) => {
    const { driverLicense, user } = getState();
    const state = driverLicense.state ?? user.user.state ?? '';
    await removeOrLook(
      async () => void (await driverLicenseApi.deleteDriversLicense(tracing)),
      () => isGone(state),
    );
    forgetFailedCheck();
    dispatch({ type: 'DELETE_DRIVER_LICENSE_SUCCESS' });
    queryClient.removeQueries({ queryKey: ['driversLicense'] });
  });

const isGone = async (state: string) => {
  try {
    const { data } = await driverLicenseApi.fetchDriverLicense(state);
    // An empty answer proves nothing.
    if (Object.keys(data).length === 0) throw new Error('Resposta que não diz se a CNH ainda existe');
    return !data.cpf;
  } catch (error) {
    const refusal = readLicenseError(error);
    // If the person has no licence in the app but their CPF is still known, the service asks for the licence's number.
    const isAskedAnew = refusal?.name.includes('DriversLicenseMissingRegistrationNumberError');
    if (isAskedAnew || (refusal && httpStatus(error) === 404)) return true;
    throw error;
  }
};

export const updateCheckBox = (): DriverLicenseAction => ({ type: 'UPDATE_CHECKBOX' });

export const driverLicenseKey = (cpf?: string) => ['driversLicense', onlyDigits(cpf ?? '')] as const;

/**
 * Puts an answer where every screen reads the licence. It cancels requests under way, which would bring the former one
 * back.
 */
const showDriverLicense = async (dispatch: Dispatch, answer: DriverLicenseRecord, ownCpf?: string) => {
  const driverLicense = withCheckResult(answer);
  await queryClient.cancelQueries({ queryKey: ['driversLicense'] });
  queryClient.setQueryData(driverLicenseKey(driverLicense.cpf ?? ownCpf), driverLicense);
  dispatch({ type: 'FETCH_DRIVER_LICENSE_SUCCESS', driverLicense });
  return driverLicense;
};

/** The service may not know that a check failed in the app. But a check that the service granted counts more. */
export const withCheckResult = (license: DriverLicenseRecord): DriverLicenseRecord => {
  if (!license.cpf) return license;
  const store = getMMKVInstance();
  if (license.permission?.status === 'GRANTED') store.set(MMKVPermissionsKeys.isPermissionError, false);
  return store.getBoolean(MMKVPermissionsKeys.isPermissionError) ? { ...license, permission: FAILED_CHECK } : license;
};

/** A failed check belongs to one licence, and goes with it. */
const forgetFailedCheck = () => getMMKVInstance().set(MMKVPermissionsKeys.isPermissionError, false);

/** Changes some fields of the shown licence, until the service tells what the change opens or closes. */
export const changeShownLicense = (changes: Partial<DriverLicenseRecord>) =>
  queryClient.setQueriesData<DriverLicenseRecord>(
    { queryKey: ['driversLicense'] },
    (license) => license && { ...license, ...changes, isAwaited: true },
  );
