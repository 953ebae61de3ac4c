import { queryOptions, useQuery } from '@tanstack/react-query';

import { settingsApi } from '@/api/settings/settingsApi';
import type { TracingOptions } from '@/api/tracing/tracing';

/** Checks whether the store has a newer version of the app. */
export const useAppVersion = (tracing?: TracingOptions) => useQuery(appVersionQuery(tracing));

/** The app's start uses the same query, so it gets an answer that is already there. */
export const appVersionQuery = (tracing: TracingOptions = { useCase: 'APP' }) =>
  queryOptions({
    queryKey: ['app-version'],
    queryFn: async () => (await settingsApi.checkAppUpdate(tracing)).data,
  });
