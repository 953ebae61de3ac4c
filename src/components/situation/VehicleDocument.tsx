import { lazy, Suspense } from 'react';

import { useTestABConfig } from '@/hooks/config/useRemoteConfig';

/** Loaded only in the experiment. Most people see their document in a separate card. */
const VehicleCrlv = lazy(async () => ({ default: (await import('@/components/crlv/VehicleCrlv')).VehicleCrlv }));

export const VehicleDocument = (props: { isOwnedOnly?: boolean }) =>
  useTestABConfig().testABNewCrlvCard === 'test' ? (
    <Suspense>
      <VehicleCrlv {...props} />
    </Suspense>
  ) : null;
