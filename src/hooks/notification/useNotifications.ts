import { useQuery } from '@tanstack/react-query';

import { notificationsApi } from '@/api/notification/notificationsApi';

import { useUser } from '../user/useUser';

/** The person's notices. A push message makes them load again. */
export const useNotifications = () =>
  useQuery({
    queryKey: ['userNotifications'],
    queryFn: notificationsApi.getAllNotifications,
    retryOnMount: true,
    enabled: Boolean(useUser().data.user.phone),
  });
