import { lazy, Suspense } from 'react';

import { useUser } from '@/hooks/user/useUser';

/** Most people have a vehicle, and never need this card. */
const AddVehicleCard = lazy(async () => ({ default: (await import('./AddVehicleCard')).AddVehicleCard }));

export const HomeWithoutVehicle = () => {
  const { isLoading, hasVehicle } = useUser();
  if (isLoading || hasVehicle) return null;
  return (
    <Suspense>
      <AddVehicleCard />
    </Suspense>
  );
};
