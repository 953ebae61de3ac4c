import { setUserProperties, setUserPropertiesBraze, setUxcamUserProperties } from '@/analytics/analytics';
import type { TracingOptions } from '@/api/tracing/tracing';
import { userClient } from '@/api/user/userClient';
import type { UserRecord } from '@/api/user/userRecord';

import { announced } from '../announced';
import type { Dispatch, Thunk } from '../store';
import type { UserAction } from './user';

export const saveUserName = (name: string): UserAction => ({ type: 'SAVE_USER_NAME', name });

/** For saves that nobody waits for: if only the answer got lost, this fails, too. `saveOrFindUser` looks before it fails. */
export const saveUser = (fields: UserRecord, tracing?: TracingOptions) =>
  announced('SAVE_USER', async (dispatch) => {
    const { userData } = (await userClient.saveUser(fields, tracing)).data;
    dispatch({ type: 'SAVE_USER_SUCCESS', user: userData });
    return userData;
  });

export const saveUserCpf = (cpf: string, tracing?: TracingOptions) =>
  announced('SAVE_USER_CPF', async (dispatch) => {
    const { userData } = (await userClient.saveUser({ cpf }, tracing)).data;
    dispatch({ type: 'SAVE_USER_CPF_SUCCESS', user: userData });
    return userData;
  });

export const fetchUser = (tracing?: TracingOptions) => announced('FETCH_USER', readUser(tracing));

/** The same without `_START` and `_ERROR`, because no screen waits for it. */
export const readUser = (tracing?: TracingOptions) => async (dispatch: Dispatch) => {
  const user = await userClient.fetchUserWithCar(tracing);
  dispatch({ type: 'FETCH_USER_SUCCESS', user });
  setUserProperties({ NUMERO_DE_VEICULOS: user?.searchedPlates?.length ?? 0 });
  if (user?.state) tellLicenseState(user.state);
  return user;
};

export const fetchUserWithoutDebits = (tracing?: TracingOptions) =>
  announced('FETCH_USER_WITHOUT_DEBITS', async (dispatch) => {
    const body = (await userClient.fetchUserWithoutDebits(tracing)).data;
    dispatch({ type: 'FETCH_USER_WITHOUT_DEBITS_SUCCESS', user: body.data });
    return body;
  });

export const verifyUser = (tracing?: TracingOptions) =>
  announced('VERIFY_USER', async (dispatch) => {
    const data = await userClient.verifyUser(tracing);
    dispatch({ type: 'VERIFY_USER_SUCCESS', data });
    return data;
  });

/** Saves some fields. Once they are saved, the update has succeeded, even if the refetch after it fails. */
export const updateUser =
  (fields: UserRecord, tracing?: TracingOptions, refetch = false): Thunk<Promise<UserRecord>> =>
  async (dispatch) => {
    const fetchAgain = async () => {
      if (refetch) await dispatch(fetchUser()).catch(() => undefined);
    };
    dispatch({ type: 'UPDATE_USER_START' });
    try {
      const { userData } = (await userClient.saveUser(fields, tracing)).data;
      await fetchAgain();
      if (fields.cpf && userData?.cpf) tellLicenseFound(userData.state);
      dispatch({ type: 'UPDATE_USER_SUCCESS', user: fields });
      return fields;
    } catch (error) {
      if (fields.cpf) tellLicenseMissing();
      await fetchAgain();
      dispatch({ type: 'UPDATE_USER_ERROR' });
      throw error;
    }
  };

const tellLicenseState = (state?: string) => {
  setUxcamUserProperties('ESTADO_CNH', state);
  setUserPropertiesBraze('ESTADO_CNH', state);
};

/** Reports whether the back end found the driver's licence by the CPF. */
const tellLicenseFound = (state?: string) => {
  setUserProperties({ ENCONTROU_CNH: true, ESTADO: state });
  setUserPropertiesBraze('ENCONTROU_CNH', true);
  tellLicenseState(state);
};

const tellLicenseMissing = () => {
  setUserProperties({ ENCONTROU_CNH: false });
  setUserPropertiesBraze('ENCONTROU_CNH', false);
};
