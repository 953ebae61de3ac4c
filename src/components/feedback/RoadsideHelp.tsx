import { lazy, Suspense } from 'react';

import { hasKeptPlan } from '@/hooks/assistance/keptPlans';

import { ErrorBoundary } from './ErrorBoundary';

const KeptAssistance = lazy(async () => ({
  default: (await import('../services/KeptAssistance')).KeptAssistance,
}));

/** Shown on screens that say that no service can be reached. Only people with a plan have its code on the device. */
export const RoadsideHelp = () =>
  hasKeptPlan() ? (
    <ErrorBoundary place="Erro ao oferecer a assistência sem conexão" fallback={() => null}>
      <Suspense fallback={null}>
        <KeptAssistance />
      </Suspense>
    </ErrorBoundary>
  ) : null;
