import { useQuery } from '@tanstack/react-query';
import { Image } from 'react-native';

import { getStories, type TypeStory } from '@/api/stories/storiesApi';
import { appConfig } from '@/config/appConfig';

/** A series of pictures. All of them are loaded first, so that each one shows at once. */
export const useStories = (type: TypeStory) =>
  useQuery({
    queryKey: ['stories', type],
    queryFn: async () => {
      const { profileName, ...answer } = await getStories(type);
      const stories = answer.stories.map(({ url }) => appConfig.cdnUrl + url);
      const profileUrl = appConfig.cdnUrl + answer.profileUrl;
      const loads = await Promise.all([...stories, profileUrl].map((url) => Image.prefetch(url)));
      if (loads.includes(false)) throw new Error('Falha no carregamento dos stories');
      return { profileName, profileUrl, stories };
    },
  });
