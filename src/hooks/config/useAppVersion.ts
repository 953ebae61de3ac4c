import { queryOptions, useQuery } from '@tanstack/react-query';

import { settingsApi } from '@/api/settings/settingsApi';
import type { TracingOptions } from '@/api/tracing/tracing';

/** Whether there is a newer version of the app in the store. */
export const useAppVersion = (tracing?: TracingOptions) => useQuery(appVersionQuery(tracing));

/** The start asks the same, and takes the answer that is there. */
export const appVersionQuery = (tracing: TracingOptions = { useCase: 'APP' }) =>
  queryOptions({
    queryKey: ['app-version'],
    queryFn: async () => (await settingsApi.checkAppUpdate(tracing)).data,
  });
