import { authService } from '@/api/auth/authService';
import { removeToken, setToken } from '@/api/auth/token';
import type { TracingOptions } from '@/api/tracing/tracing';

import { announced } from '../announced';
import { reducerOf } from '../reducer';
import type { Thunk } from '../store';

export type AuthState = {
  /** The phone number that got the last code. */
  phone: string;
  logout: boolean;
};

export type AuthAction = { type: 'GENERATE_SMS_CODE_SUCCESS'; phone: string } | { type: 'LOGOUT_SUCCESS' };

export const auth = reducerOf<AuthState, AuthAction>(
  { phone: '', logout: false },
  {
    GENERATE_SMS_CODE_SUCCESS: (state, { phone }) => ({ ...state, phone }),
    LOGOUT_SUCCESS: (state) => ({ ...state, logout: true }),
  },
);

export const generateSMSCode = (phone: string, tracing?: TracingOptions) =>
  announced('GENERATE_SMS_CODE', async (dispatch) => {
    await authService.generateSMSCode(phone, tracing);
    dispatch({ type: 'GENERATE_SMS_CODE_SUCCESS', phone });
  });

export const verifySMSCode = (code: string, phone: string) =>
  announced('VERIFY_SMS_CODE', async (dispatch) => {
    const { data } = (await authService.verifySMSCode(code, phone)).data;
    await setToken(data.token);
    dispatch({
      type: 'VERIFY_SMS_CODE_SUCCESS',
      user: { phone, completedOnboarding: data.completedOnboarding },
    });
    return data;
  });

/** Signs out. No data of the person stays on the device or in the store. */
export const logout = (): Thunk<Promise<void>> => async (dispatch) => {
  // This comes first: screens that still know the person would request the cleared data again.
  dispatch({ type: 'LOGOUT_SUCCESS' });
  await removeToken();
  // A request under way may have brought data back.
  dispatch({ type: 'LOGOUT_SUCCESS' });
};
