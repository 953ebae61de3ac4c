import { lazy, Suspense } from 'react';

import { useTestABConfig } from '@/hooks/config/useRemoteConfig';

/** Most people find their document in a card of its own. */
const VehicleCrlv = lazy(async () => ({ default: (await import('@/components/crlv/VehicleCrlv')).VehicleCrlv }));

export const VehicleDocument = (props: { isOwnedOnly?: boolean }) =>
  useTestABConfig().testABNewCrlvCard === 'test' ? (
    <Suspense>
      <VehicleCrlv {...props} />
    </Suspense>
  ) : null;
