import { lazy, Suspense } from 'react';

import { useDebits } from '@/hooks/debits/useDebits';
import { useIpvaExperience } from '@/hooks/ipva/useIpvaExperience';

import { KeptRoom } from './KeptRoom';

const IpvaCards = lazy(async () => ({ default: (await import('./ipva/IpvaCards')).IpvaCards }));

/** The ways to pay the IPVA, in its season. */
export const IpvaSection = () => {
  const { isCarrouselEnabled, isHomeIpvaEnabled, isLoading } = useIpvaExperience();
  const debits = useDebits();
  return (
    <KeptRoom name="IPVA" isLoading={isLoading || (debits.isLoading && !debits.isError)}>
      {isCarrouselEnabled && isHomeIpvaEnabled && (
        <Suspense>
          <IpvaCards />
        </Suspense>
      )}
    </KeptRoom>
  );
};
