import type { QueryKey } from '@tanstack/react-query';

import { queryClient } from '@/api/queryClient';
import { httpStatus } from '@/platform/http';

/**
 * Some partners answer with an error if there is nothing. Errors with one of these statuses, or with any status if none are
 * given, become null. But if the cache already has data, only a 404 means that they are gone.
 */
export const noneWhere = (queryKey: QueryKey, statuses?: number[]) => (error: unknown) => {
  const status = httpStatus(error) ?? 0;
  const isNone = queryClient.getQueryData(queryKey) ? status === 404 : (statuses?.includes(status) ?? true);
  if (!isNone) throw error;
  return null;
};
