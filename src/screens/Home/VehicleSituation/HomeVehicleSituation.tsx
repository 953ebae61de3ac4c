import { Box, colors } from '@/design-system';
import { useUser } from '@/hooks/user/useUser';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { VehicleSituation } from './VehicleSituation';

export const HomeVehicleSituation = () => {
  const { isLoading, hasVehicle } = useUser();
  const { stateEnabled } = useVehicle().data;
  // Of a state that isn't served no debits are known, and the service would call that "Tudo em dia".
  if ((!isLoading && !hasVehicle) || !stateEnabled) return null;
  return (
    <Box w="100%" p="16px" mb="24px" borderRadius="16px" bg={colors.neutral_white}>
      <VehicleSituation />
    </Box>
  );
};
