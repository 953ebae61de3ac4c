import { useQuery } from '@tanstack/react-query';

import { notificationsApi } from '@/api/notification/notificationsApi';

import { useUser } from '../user/useUser';

/** What the person has been told. A push message has it asked for again. */
export const useNotifications = () =>
  useQuery({
    queryKey: ['userNotifications'],
    queryFn: notificationsApi.getAllNotifications,
    retryOnMount: true,
    enabled: Boolean(useUser().data.user.phone),
  });
