import { type ConsentEntry, permissionsApi, type UserPermission } from '@/api/permissions/permissionsApi';
import type { TracingOptions } from '@/api/tracing/tracing';

import { announced } from '../announced';
import { reducerOf } from '../reducer';

export type PermissionsState = {
  userPermissions: UserPermission[];
  /** The newest first, by what they are about; an empty list until they have been fetched. */
  userConsents: Record<string, ConsentEntry[]> | [];
  skippedSpAuth: boolean;
  shouldReloadUserPermissions?: boolean;
};

export type PermissionsAction =
  | { type: 'GET_USER_PERMISSIONS_SUCCESS'; userPermissions: UserPermission[] }
  | { type: 'GET_USER_CONSENTS_SUCCESS'; userConsents: Record<string, ConsentEntry[]> }
  | { type: 'UPDATE_SKIPPED_SP_AUTH'; skippedSpAuth: boolean }
  | { type: 'VALIDATE_SELFIE_SUCCESS'; userPermission?: UserPermission };

const initialState: PermissionsState = { userPermissions: [], userConsents: [], skippedSpAuth: false };

export const permissions = reducerOf<PermissionsState, PermissionsAction>(initialState, {
  GET_USER_PERMISSIONS_SUCCESS: (state, { userPermissions }) => ({
    ...state,
    userPermissions,
    shouldReloadUserPermissions: false,
  }),
  GET_USER_CONSENTS_SUCCESS: (state, { userConsents }) => ({ ...state, userConsents }),
  UPDATE_SKIPPED_SP_AUTH: (state, { skippedSpAuth }) => ({ ...state, skippedSpAuth }),
  VALIDATE_SELFIE_SUCCESS: (state, { userPermission }) =>
    userPermission
      ? {
          ...state,
          userPermissions: [...state.userPermissions.filter(({ id }) => id !== userPermission.id), userPermission],
        }
      : state,
});

export const getUserPermissions = (tracing?: TracingOptions) =>
  announced('GET_USER_PERMISSIONS', async (dispatch) => {
    const { data } = await permissionsApi.getUserPermissions(tracing);
    dispatch({ type: 'GET_USER_PERMISSIONS_SUCCESS', userPermissions: data });
    return data;
  });
