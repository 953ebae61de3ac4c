import { VehicleBlocks } from '@/components/situation/VehicleBlocks';
import { VehicleDocument } from '@/components/situation/VehicleDocument';
import { VehicleLicenseInfos } from '@/components/situation/VehicleLicenseInfos';
import { VehicleSituation } from '@/components/situation/VehicleSituation';
import { VehicleStatus } from '@/components/situation/VehicleStatus';
import { Box, colors } from '@/design-system';
import { useIpvaExperience } from '@/hooks/ipva/useIpvaExperience';
import { useUser } from '@/hooks/user/useUser';

export const HomeVehicleSituation = () => {
  const { isLoading, hasVehicle } = useUser();
  const { isHomeIpvaEnabled } = useIpvaExperience();
  if (!isLoading && !hasVehicle) return null;
  return (
    <Box
      w="100%"
      p="16px"
      mb="24px"
      borderRadius="16px"
      bg={colors.neutral_white}
      borderWidth={isHomeIpvaEnabled ? 1 : undefined}
      borderColor={colors.neutral_light}
    >
      <VehicleSituation hasHeading>
        <VehicleStatus />
        <VehicleBlocks />
        <VehicleLicenseInfos />
        <VehicleDocument />
      </VehicleSituation>
    </Box>
  );
};
