import type { ReactNode } from 'react';

import { useDebits } from '@/hooks/debits/useDebits';
import { useTarvioServices } from '@/hooks/services/useTarvioServices';
import { useUser } from '@/hooks/user/useUser';
import { useDidUpdate } from '@/hooks/vehicle/useDidUpdate';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { ErrorBoundary } from './ErrorBoundary';

/** If a part of a screen fails, only that part disappears. It gets another try when the vehicle or other data change. */
export const PieceBoundary = ({ place, children }: { place: string; children: ReactNode }) => (
  <ErrorBoundary place={place} fallback={(retry) => <NewsAwaited retry={retry} />}>
    {children}
  </ErrorBoundary>
);

const NewsAwaited = ({ retry }: { retry: () => void }) => {
  useDidUpdate(retry, [useUser().data.user, useVehicle().data, useDebits().data, useTarvioServices().data]);
  return null;
};
