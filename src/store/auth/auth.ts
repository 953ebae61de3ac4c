import { authService, type SignIn } from '@/api/auth/authService';
import { setToken } from '@/api/auth/token';
import type { TracingOptions } from '@/api/tracing/tracing';

import { reducerOf } from '../reducer';
import type { Thunk } from '../store';

export type AuthState = {
  /** The number that the last code went to. */
  phone: string;
  logout: boolean;
};

export type AuthAction =
  | { type: 'GENERATE_SMS_CODE_START' | 'GENERATE_SMS_CODE_ERROR' }
  | { type: 'GENERATE_SMS_CODE_SUCCESS'; phone: string }
  | { type: 'VERIFY_SMS_CODE_START' | 'VERIFY_SMS_CODE_SUCCESS' | 'VERIFY_SMS_CODE_ERROR' }
  | { type: 'LOGOUT_SUCCESS' };

export const auth = reducerOf<AuthState, AuthAction>(
  { phone: '', logout: false },
  {
    GENERATE_SMS_CODE_SUCCESS: (state, { phone }) => ({ ...state, phone }),
    LOGOUT_SUCCESS: (state) => ({ ...state, logout: true }),
  },
);

export const generateSMSCode =
  (phone: string, tracing?: TracingOptions): Thunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: 'GENERATE_SMS_CODE_START' });
    try {
      await authService.generateSMSCode(phone, tracing);
      dispatch({ type: 'GENERATE_SMS_CODE_SUCCESS', phone });
    } catch (error) {
      dispatch({ type: 'GENERATE_SMS_CODE_ERROR' });
      throw error;
    }
  };

export const verifySMSCode =
  (code: string, phone: string): Thunk<Promise<SignIn>> =>
  async (dispatch) => {
    dispatch({ type: 'VERIFY_SMS_CODE_START' });
    try {
      const { data } = await authService.verifySMSCode(code, phone);
      await setToken(data.data.token);
      dispatch({ type: 'VERIFY_SMS_CODE_SUCCESS' });
      return data.data;
    } catch (error) {
      dispatch({ type: 'VERIFY_SMS_CODE_ERROR' });
      throw error;
    }
  };
