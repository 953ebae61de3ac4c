import { lazy, Suspense } from 'react';

import { hasKeptPlan } from '@/hooks/assistance/keptPlans';

import { ErrorBoundary } from './ErrorBoundary';

const KeptAssistance = lazy(async () => ({
  default: (await import('../services/KeptAssistance')).KeptAssistance,
}));

/** Stands on the screens that say that nothing can be reached. Only who has a plan has its code, too. */
export const RoadsideHelp = () =>
  hasKeptPlan() ? (
    <ErrorBoundary place="Erro ao oferecer a assistência sem conexão" fallback={() => null}>
      <Suspense fallback={null}>
        <KeptAssistance />
      </Suspense>
    </ErrorBoundary>
  ) : null;
