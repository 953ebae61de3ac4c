import { VehicleBlocks } from '@/components/situation/VehicleBlocks';
import { VehicleDocument } from '@/components/situation/VehicleDocument';
import { VehicleLicenseInfos } from '@/components/situation/VehicleLicenseInfos';
import { VehicleSituation } from '@/components/situation/VehicleSituation';
import { VehicleStatus } from '@/components/situation/VehicleStatus';
import { Box, colors } from '@/design-system';
import { useUser } from '@/hooks/user/useUser';

export const HomeVehicleSituation = () => {
  const { isLoading, hasVehicle } = useUser();
  if (!isLoading && !hasVehicle) return null;
  return (
    <Box w="100%" p="16px" mb="24px" borderRadius="16px" bg={colors.neutral_white}>
      <VehicleSituation hasHeading>
        <VehicleStatus />
        <VehicleBlocks />
        <VehicleLicenseInfos />
        <VehicleDocument />
      </VehicleSituation>
    </Box>
  );
};
