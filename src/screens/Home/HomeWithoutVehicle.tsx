import { lazy, Suspense } from 'react';

import { LoadingShimmer } from '@/components/loaders/LoadingShimmer';
import { Box, colors } from '@/design-system';
import { useUser } from '@/hooks/user/useUser';

/** Loaded separately, because most people have a vehicle and never need this card. */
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

/** The same height as the invitation. With no height, Home would treat this card as hidden and give its place away. */
const Awaited = () => (
  <Box h={316} p="24px" borderRadius="8px" bg={colors.neutral_white}>
    <LoadingShimmer />
  </Box>
);
