import { lazy, Suspense, useEffect } from 'react';

import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useIpvaExperience } from '@/hooks/ipva/useIpvaExperience';

const load = async () => ({ default: (await import('./ipva/IpvaCards')).IpvaCards });
const IpvaCards = lazy(load);

/** The ways to pay the IPVA, in its season. */
export const IpvaSection = () => {
  const { isCarrouselEnabled, isHomeIpvaEnabled } = useIpvaExperience();
  const isSeason = Boolean(useTestABConfig().testABHomeIpva);
  // Fetched while the debits are still being asked for. Where that fails, drawing tells.
  useEffect(() => {
    if (isSeason) load().catch(() => undefined);
  }, [isSeason]);

  return isCarrouselEnabled && isHomeIpvaEnabled ? (
    <Suspense>
      <IpvaCards />
    </Suspense>
  ) : null;
};
