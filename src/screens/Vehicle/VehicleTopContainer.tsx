import { getVehicleIconName } from '@/api/vehicle/getVehicleIconName';
import { VehicleLicenseInfos } from '@/components/situation/VehicleLicenseInfos';
import { VehicleSituation } from '@/components/situation/VehicleSituation';
import { VehicleStatus } from '@/components/situation/VehicleStatus';
import { Box, PageHeader } from '@/design-system';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { VehicleLicensingCountDown } from './VehicleLicensingCountDown';

export const VehicleTopContainer = () => (
  <PageHeader title="Veículo" leftIcon={getVehicleIconName(useVehicle().data.tipo)}>
    <Box mt="16px">
      <VehicleSituationHeader />
    </Box>
  </PageHeader>
);

const VehicleSituationHeader = () => (
  <VehicleSituation>
    <VehicleStatus />
    <VehicleLicensingCountDown>
      <VehicleLicenseInfos isVehicleScreen />
    </VehicleLicensingCountDown>
  </VehicleSituation>
);
