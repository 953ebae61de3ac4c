import { useQuery } from '@tanstack/react-query';

import { settingsApi } from '@/api/settings/settingsApi';
import type { TracingOptions } from '@/api/tracing/tracing';

/** Whether there is a newer version of the app in the store. */
export const useAppVersion = (tracing: TracingOptions = { useCase: 'APP' }) =>
  useQuery({ queryKey: ['app-version'], queryFn: async () => (await settingsApi.checkAppUpdate(tracing)).data });
