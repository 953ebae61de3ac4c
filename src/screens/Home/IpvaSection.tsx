import { lazy, Suspense } from 'react';

import { useIpvaExperience } from '@/hooks/ipva/useIpvaExperience';

const IpvaCards = lazy(async () => ({ default: (await import('./ipva/IpvaCards')).IpvaCards }));

/** The ways to pay the IPVA, in its season. */
export const IpvaSection = () => {
  const { isCarrouselEnabled, isHomeIpvaEnabled } = useIpvaExperience();
  return isCarrouselEnabled && isHomeIpvaEnabled ? (
    <Suspense>
      <IpvaCards />
    </Suspense>
  ) : null;
};
