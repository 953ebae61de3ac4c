import type { UserConsents, UserPermission } from '@/api/permissions/permissionsApi';

import { reducerOf } from '../reducer';

export type PermissionsState = {
  userPermissions: UserPermission[];
  userConsents: UserConsents;
  skippedSpAuth: boolean;
  shouldReloadUserPermissions?: boolean;
};

export type PermissionsAction =
  | { type: 'GET_USER_PERMISSIONS_SUCCESS'; userPermissions: UserPermission[] }
  | { type: 'GET_USER_CONSENTS_SUCCESS'; userConsents: UserConsents }
  | { type: 'UPDATE_SKIPPED_SP_AUTH'; skippedSpAuth: boolean }
  | { type: 'VALIDATE_SELFIE_SUCCESS'; userPermission?: UserPermission };

const initialState: PermissionsState = { userPermissions: [], userConsents: {}, skippedSpAuth: false };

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
