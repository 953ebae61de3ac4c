import { lazy, Suspense, useEffect, useState } from 'react';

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
  const [wasShown, setShown] = useState(isShown);
  if (isShown && !wasShown) setShown(true);

  useEffect(() => {
    const timer = setTimeout(() => setShown(true), LONGEST_WAIT);
    return () => clearTimeout(timer);
  }, []);

  if (!wasShown) return null;
  return (
    <PieceBoundary place="Erro no que a Home abre por si">
      <Suspense>
        <Openings {...entry} />
      </Suspense>
    </PieceBoundary>
  );
};
