import { lazy, Suspense } from 'react';

import { ErrorBoundary } from './ErrorBoundary';

const KeptAssistance = lazy(async () => ({
  default: (await import('../services/KeptAssistance')).KeptAssistance,
}));

/** Stands on the screens that say that nothing can be reached. */
export const RoadsideHelp = () => (
  <ErrorBoundary place="Erro ao oferecer a assistência sem conexão" fallback={() => null}>
    <Suspense fallback={null}>
      <KeptAssistance />
    </Suspense>
  </ErrorBoundary>
);
