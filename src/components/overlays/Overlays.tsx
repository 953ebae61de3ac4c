import { lazy, Suspense } from 'react';

import { ErrorBoundary } from '@/components/feedback/ErrorBoundary';
import { useAppSelector } from '@/store/hooks';

const Hosts = lazy(async () => ({ default: (await import('./Hosts')).Hosts }));

/** What lies over every screen. It comes once somebody is signed in: nothing before that uses it. */
export const Overlays = () => {
  const isSignedIn = useAppSelector(({ user }) => Boolean(user.user.phone));
  if (!isSignedIn) return null;
  return (
    <ErrorBoundary place="Erro nas gavetas e avisos" fallback={() => null}>
      <Suspense>
        <Hosts />
      </Suspense>
    </ErrorBoundary>
  );
};
