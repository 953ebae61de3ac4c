import { PageCard } from '@/components/layout/PageCard';
import { VehicleBlocks } from '@/components/situation/VehicleBlocks';
import { VehicleDocument } from '@/components/situation/VehicleDocument';
import { VehicleLicenseInfos } from '@/components/situation/VehicleLicenseInfos';
import { VehicleSituation } from '@/components/situation/VehicleSituation';
import { VehicleStatus } from '@/components/situation/VehicleStatus';
import { useIpvaExperience } from '@/hooks/ipva/useIpvaExperience';
import { useUser } from '@/hooks/user/useUser';

export const HomeVehicleSituation = () => {
  const { isLoading, hasVehicle } = useUser();
  const { isHomeIpvaEnabled } = useIpvaExperience();
  if (!isLoading && !hasVehicle) return null;
  return (
    <PageCard hasBorder={isHomeIpvaEnabled}>
      <VehicleSituation hasHeading>
        <VehicleStatus />
        <VehicleBlocks />
        <VehicleLicenseInfos />
        <VehicleDocument />
      </VehicleSituation>
    </PageCard>
  );
};
