import { lazy, Suspense } from 'react';

import { useDriverLicense } from '@/hooks/driversLicense/useDriverLicense';
import { useShouldDisplayCnh } from '@/hooks/driversLicense/useShouldDisplayCnh';
import { useTarvioServices } from '@/hooks/services/useTarvioServices';

import { KeptRoom } from './KeptRoom';

const MyCnh = lazy(async () => ({ default: (await import('./license/MyCnh')).MyCnh }));

/** The driver's licence in short, where it has a place in the app. */
export const DriverLicenseHomeV2 = () => {
  const license = useDriverLicense();
  const services = useTarvioServices();
  const isShown = useShouldDisplayCnh();
  return (
    <KeptRoom name="CNH" isLoading={license.isLoading || services.isLoading}>
      {isShown && (
        <Suspense>
          <MyCnh />
        </Suspense>
      )}
    </KeptRoom>
  );
};
