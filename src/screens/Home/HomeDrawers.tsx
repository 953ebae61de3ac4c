import { lazy, Suspense } from 'react';

import { ErrorBoundary } from '@/components/feedback/ErrorBoundary';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';

/** It opens a while after Home: Home doesn't wait for it. */
const CommunicationRegistration = lazy(async () => ({
  default: (await import('./communication/CommunicationRegistration')).CommunicationRegistration,
}));

/** The drawers that open over Home by themselves. */
export const HomeDrawers = () => {
  const { featureFlagDrawerLowCode } = useTestABConfig();
  return (
    <ErrorBoundary place="Erro ao preparar as gavetas da Home" fallback={() => null}>
      <Suspense>{featureFlagDrawerLowCode && <CommunicationRegistration />}</Suspense>
    </ErrorBoundary>
  );
};
