import { lazy, Suspense, useState } from 'react';

import { ErrorBoundary } from '@/components/feedback/ErrorBoundary';
import { useDebits } from '@/hooks/debits/useDebits';
import { useUser } from '@/hooks/user/useUser';

import type { HomeEntry } from './useHomeEntry';

/** None of it is needed before Home has shown what it is for: until then it isn't even fetched. */
const Openings = lazy(async () => ({ default: (await import('./openings/Openings')).Openings }));

/** The drawers and screens that open over Home by themselves, and what else can wait. */
export const HomeOpenings = (entry: HomeEntry) => {
  const { lastVehicleId } = useUser().data.user;
  // Where the debits have failed they go on loading: that Home has something else to say.
  const { isLoading } = useDebits();
  const isShown = !lastVehicleId || !isLoading;
  const [wasShown, setShown] = useState(isShown);
  if (isShown && !wasShown) setShown(true);
  if (!wasShown) return null;
  return (
    <ErrorBoundary place="Erro no que a Home abre por si" fallback={() => null}>
      <Suspense>
        <Openings {...entry} />
      </Suspense>
    </ErrorBoundary>
  );
};
