import { useQuery } from '@tanstack/react-query';

import { notificationsApi } from '@/api/notification/notificationsApi';

import { useUser } from '../user/useUser';

/** The number of notices that the person hasn't seen yet. A push message makes it load again. */
export const useNotificationsCount = () =>
  useQuery({
    queryKey: ['userNotificationsCount'],
    queryFn: notificationsApi.getNotificationsCount,
    enabled: Boolean(useUser().data.user.phone),
  });
