import { useQuery } from '@tanstack/react-query';

import { notificationsApi } from '@/api/notification/notificationsApi';
import { appTopicHandler } from '@/push/appTopicHandler';
import { getTopicNameByTypeAndSubtype } from '@/push/topics';

import { useUser } from '../user/useUser';

/** How many notices the person hasn't seen yet. A push message has them counted again. */
export const useNotificationsCount = () => {
  const { phone } = useUser().data.user;

  return useQuery({
    queryKey: ['userNotificationsCount'],
    queryFn: async () => {
      appTopicHandler.subscribeToTopic(getTopicNameByTypeAndSubtype('notification', 'user', String(phone)));
      return (await notificationsApi.getNotificationsCount()).data;
    },
    enabled: Boolean(phone),
  });
};
