import { useQuery } from '@tanstack/react-query';

import { sendEvent, setUserProperties } from '@/analytics/analytics';
import type { UserPermission } from '@/api/permissions/permissionsApi';
import { useAppDispatch } from '@/store/hooks';
import { getUserPermissions } from '@/store/permissions/actions';

import { useUser } from '../user/useUser';

const NONE: UserPermission[] = [];

/** The results of the person's identity checks. The list is empty until it has loaded, and after a failure. */
export const useUserPermissions = (enabled = true) => {
  const dispatch = useAppDispatch();
  const user = useUser();

  const query = useQuery({
    queryKey: ['userPermissions'],
    queryFn: async () => {
      try {
        const permissions = await dispatch(getUserPermissions({ useCase: 'DEFAULT' }));
        setUserProperties({ PERMISSION: permissions[0]?.status });
        return permissions;
      } catch (error) {
        sendEvent('AUTH_GET_USER_PERMISSIONS_ERROR', { ERRO: (error as Error).message || 'UNKNOWN' });
        throw error;
      }
    },
    enabled: enabled && !user.isLoading,
  });

  return { ...query, data: query.data ?? NONE, isLoading: user.isLoading || query.isLoading };
};
