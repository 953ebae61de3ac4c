import { lazy, Suspense } from 'react';

import { LoadingShimmer } from '@/components/loaders/LoadingShimmer';
import { Box, colors } from '@/design-system';
import { useUser } from '@/hooks/user/useUser';

/** Most people have a vehicle, and never need this card. */
const AddVehicleCard = lazy(async () => ({ default: (await import('./AddVehicleCard')).AddVehicleCard }));

export const HomeWithoutVehicle = () => {
  const { isLoading, hasVehicle } = useUser();
  if (isLoading || hasVehicle) return null;
  return (
    <Box mb="24px">
      <Suspense fallback={<Awaited />}>
        <AddVehicleCard />
      </Suspense>
    </Box>
  );
};

/** As high as the invitation. Home takes a card without any height for one that doesn't show, and its place with it. */
const Awaited = () => (
  <Box h={316} p="24px" borderRadius={16} bg={colors.neutral_white}>
    <LoadingShimmer />
  </Box>
);
