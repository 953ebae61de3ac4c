import { lazy, startTransition, Suspense, useEffect, useState } from 'react';

import { PieceBoundary } from '@/components/feedback/PieceBoundary';
import { useDebits } from '@/hooks/debits/useDebits';
import { useUser } from '@/hooks/user/useUser';

import type { HomeEntry } from './useHomeEntry';

/** This code isn't needed before Home has shown its main content, so it loads after that. */
const Openings = lazy(async () => ({ default: (await import('./openings/Openings')).Openings }));

/**
 * The debits may take minutes to load. After this time, the app asks for the person's other data, such as their documents.
 */
const LONGEST_WAIT = 5000;

/** The drawers and screens that open over Home by themselves, and other things that can wait. */
export const HomeOpenings = (entry: HomeEntry) => {
  const { lastVehicleId } = useUser().data.user;
  const { isLoading, isError } = useDebits();
  const isShown = !lastVehicleId || !isLoading || isError;
  const [wasShown, setShown] = useState(false);

  // Home has just shown its main content. The rest is drawn in steps, so that the app can react to a press in between.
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
