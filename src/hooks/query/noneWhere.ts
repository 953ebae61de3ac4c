import type { QueryKey } from '@tanstack/react-query';

import { queryClient } from '@/api/queryClient';
import { httpStatus } from '@/platform/http';

/**
 * Some partners also answer with an error if there is nothing. Errors with one of these statuses, or with any status if none
 * are given, become null. But if the cache already has data, an error doesn't mean that they are gone.
 */
export const noneWhere = (queryKey: QueryKey, statuses?: number[]) => (error: unknown) => {
  const status = httpStatus(error) ?? 0;
  if (queryClient.getQueryData(queryKey) || !(statuses?.includes(status) ?? true)) throw error;
  return null;
};
