import { useQuery } from '@tanstack/react-query';

import { type Communication, communicationsApi } from '@/api/communication/communicationsApi';
import { renew } from '@/api/queryClient';
import { appTopicHandler } from '@/push/appTopicHandler';
import { getTopicNameByTypeAndSubtype } from '@/push/topics';

import { useUser } from '../user/useUser';

const none: Communication = {};

/** The person's new communication, or an empty record if there is none. */
export const useCommunications = (enabled = true) => {
  const { phone } = useUser().data.user;

  const query = useQuery({
    queryKey: ['useCommunications'],
    queryFn: async () => {
      appTopicHandler.subscribeToTopic(getTopicNameByTypeAndSubtype('communication', 'user', String(phone)));
      return (await communicationsApi.getNewCommunication()).data;
    },
    enabled: enabled && Boolean(phone),
  });

  return { ...query, data: query.data ?? none };
};

/** Marks it as read and loads the next one, if there is one. */
export const markCommunicationAsRead = async (id: string) => {
  await communicationsApi.setCommunicationAsViewed(id);
  await renew(['useCommunications']);
};
