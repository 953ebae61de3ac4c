import type { ReactNode } from 'react';

import { useDebits } from '@/hooks/debits/useDebits';
import { useTarvioServices } from '@/hooks/services/useTarvioServices';
import { useUser } from '@/hooks/user/useUser';
import { useDidUpdate } from '@/hooks/vehicle/useDidUpdate';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { ErrorBoundary } from './ErrorBoundary';

/** A piece of a screen that fails disappears alone, until another vehicle or other data give it another chance. */
export const PieceBoundary = ({ place, children }: { place: string; children: ReactNode }) => (
  <ErrorBoundary place={place} fallback={(retry) => <NewsAwaited retry={retry} />}>
    {children}
  </ErrorBoundary>
);

const NewsAwaited = ({ retry }: { retry: () => void }) => {
  useDidUpdate(retry, [useUser().data.user, useVehicle().data, useDebits().data, useTarvioServices().data]);
  return null;
};
