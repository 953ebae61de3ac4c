import type { QueryKey } from '@tanstack/react-query';

import { queryClient } from '@/api/queryClient';
import { httpStatus } from '@/platform/http';

/**
 * Partners answer with a failure where there is nothing: by one of these statuses, or by any. What is known already is gone
 * only where it isn't found; another failure says nothing of it.
 */
export const noneWhere = (queryKey: QueryKey, statuses?: number[]) => (error: unknown) => {
  const status = httpStatus(error) ?? 0;
  const isNone = queryClient.getQueryData(queryKey) ? status === 404 : (statuses?.includes(status) ?? true);
  if (!isNone) throw error;
  return null;
};
