import { HttpError } from '@/platform/http';

import type { ServiceError } from '../debits/debits';

/** The states to choose from, where a look-up was refused because it needs to know the vehicle's; else none. */
export const readAskedStates = (error: unknown) => {
  const response = error instanceof HttpError ? error.response : undefined;
  if (response?.status !== 412) return [];
  return (response.data as { error?: ServiceError }).error?.extra_args?.options ?? [];
};
