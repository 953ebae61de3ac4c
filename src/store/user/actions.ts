import type { TracingOptions } from '@/api/tracing/tracing';
import { userClient } from '@/api/user/userClient';
import type { UserRecord } from '@/api/user/userRecord';

import type { Thunk } from '../store';
import type { UserAction } from './user';

export const saveUserName = (name: string): UserAction => ({ type: 'SAVE_USER_NAME', name });

export const saveUser =
  (fields: UserRecord, tracing?: TracingOptions): Thunk<Promise<UserRecord>> =>
  async (dispatch) => {
    dispatch({ type: 'SAVE_USER_START' });
    try {
      const { userData } = (await userClient.saveUser(fields, tracing)).data;
      dispatch({ type: 'SAVE_USER_SUCCESS', user: userData });
      return userData;
    } catch (error) {
      dispatch({ type: 'SAVE_USER_ERROR' });
      throw error;
    }
  };

export const fetchUser =
  (tracing?: TracingOptions): Thunk<Promise<UserRecord>> =>
  async (dispatch) => {
    dispatch({ type: 'FETCH_USER_START' });
    try {
      const { data } = (await userClient.fetchUserWithCar(tracing)).data;
      dispatch({ type: 'FETCH_USER_SUCCESS', user: data });
      return data;
    } catch (error) {
      dispatch({ type: 'FETCH_USER_ERROR' });
      throw error;
    }
  };

/** Saves some fields. Once they are saved the update has succeeded, whatever becomes of the refetch after it. */
export const updateUser =
  (fields: UserRecord, tracing?: TracingOptions, refetch = false): Thunk<Promise<UserRecord>> =>
  async (dispatch) => {
    dispatch({ type: 'UPDATE_USER_START' });
    try {
      await userClient.saveUser(fields, tracing);
    } catch (error) {
      dispatch({ type: 'UPDATE_USER_ERROR' });
      throw error;
    }
    if (refetch) await dispatch(fetchUser()).catch(() => undefined);
    dispatch({ type: 'UPDATE_USER_SUCCESS', user: fields });
    return fields;
  };

export const verifyUser =
  (tracing?: TracingOptions): Thunk<Promise<{ user: UserRecord }>> =>
  async (dispatch) => {
    dispatch({ type: 'VERIFY_USER_START' });
    try {
      const { data } = await userClient.verifyUser(tracing);
      dispatch({ type: 'VERIFY_USER_SUCCESS', data });
      return data;
    } catch (error) {
      dispatch({ type: 'VERIFY_USER_ERROR' });
      throw error;
    }
  };
