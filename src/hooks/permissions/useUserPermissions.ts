import { useQuery } from '@tanstack/react-query';

import { sendEvent, setUserProperties } from '@/analytics/analytics';
import { permissionsApi, type UserPermission } from '@/api/permissions/permissionsApi';

import { useUser } from '../user/useUser';

const NONE: UserPermission[] = [];

/** What identity checks have found about the person. There is nothing until it is loaded, and after a failure. */
export const useUserPermissions = (enabled = true) => {
  const user = useUser();

  const query = useQuery({
    queryKey: ['userPermissions'],
    queryFn: async () => {
      try {
        const { data } = await permissionsApi.getUserPermissions({ useCase: 'DEFAULT' });
        setUserProperties({ PERMISSION: data[0]?.status });
        return data;
      } catch (error) {
        sendEvent('AUTH_GET_USER_PERMISSIONS_ERROR', { ERRO: (error as Error).message || 'UNKNOWN' });
        throw error;
      }
    },
    enabled: enabled && !user.isLoading,
  });

  return { ...query, data: query.data ?? NONE, isLoading: user.isLoading || query.isLoading };
};
