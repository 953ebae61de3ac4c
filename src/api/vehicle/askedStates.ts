import { HttpError } from '@/platform/http';

import type { ServiceError } from '../debits/debits';

/** The states to choose from, if a look-up was refused because the vehicle's state is missing. Otherwise an empty list. */
export const readAskedStates = (error: unknown) => {
  const response = error instanceof HttpError ? error.response : undefined;
  if (response?.status !== 412) return [];
  return (response.data as { error?: ServiceError }).error?.extra_args?.options ?? [];
};
