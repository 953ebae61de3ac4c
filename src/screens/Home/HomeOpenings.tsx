import { lazy, startTransition, Suspense, useEffect, useState } from 'react';

import { PieceBoundary } from '@/components/feedback/PieceBoundary';
import { useDebits } from '@/hooks/debits/useDebits';
import { useUser } from '@/hooks/user/useUser';

import type { HomeEntry } from './useHomeEntry';

/** None of it is needed before Home has shown what it is for: until then it isn't even fetched. */
const Openings = lazy(async () => ({ default: (await import('./openings/Openings')).Openings }));

/** Debits may take minutes to come: what else the person has, such as their documents, is asked for by then. */
const LONGEST_WAIT = 5000;

/** The drawers and screens that open over Home by themselves, and what else can wait. */
export const HomeOpenings = (entry: HomeEntry) => {
  const { lastVehicleId } = useUser().data.user;
  const { isLoading, isError } = useDebits();
  const isShown = !lastVehicleId || !isLoading || isError;
  const [wasShown, setShown] = useState(false);

  // In steps that a press can come between: Home has just shown what it is for.
  useEffect(() => {
    const timer = setTimeout(() => startTransition(() => setShown(true)), isShown ? 0 : LONGEST_WAIT);
    return () => clearTimeout(timer);
  }, [isShown]);

  if (!wasShown) return null;
  return (
    <PieceBoundary place="Erro no que a Home abre por si">
      <Suspense>
        <Openings {...entry} />
      </Suspense>
    </PieceBoundary>
  );
};
