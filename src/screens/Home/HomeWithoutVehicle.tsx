import { lazy, Suspense } from 'react';

import { useUser } from '@/hooks/user/useUser';

/** Most people have a vehicle, and never need this card. */
const AddVehicleCard = lazy(async () => ({ default: (await import('./AddVehicleCard')).AddVehicleCard }));

export const HomeWithoutVehicle = () => {
  const { data, isLoading } = useUser();
  if (isLoading || data.user.lastVehicleId) return null;
  return (
    <Suspense>
      <AddVehicleCard />
    </Suspense>
  );
};
