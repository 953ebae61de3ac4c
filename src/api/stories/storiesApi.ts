import { path } from '@/platform/http';

import { cloudFunctions } from '../serviceClient';
import { getTransactionId } from '../tracing/tracing';

/** The topic of a series of pictures. */
export type TypeStory = 'licenciamento' | 'debitos';

type StoriesAnswer = {
  /** Each `url` is a path on the asset host. */
  stories: { url: string }[];
  profileUrl: string;
  profileName: string;
};

export const getStories = async (type: TypeStory) => {
  const tracing = { useCase: 'STORIES', transactionId: getTransactionId() } as const;
  const needs = { stories: [{ url: 'string' }], profileUrl: 'string', profileName: 'string' } as const;
  return (await cloudFunctions.get<StoriesAnswer>(path`/v1/stories/${type}`, { tracing, needs })).data;
};
