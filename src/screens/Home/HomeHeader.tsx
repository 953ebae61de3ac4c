import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { formatLicensePlate, formatModelAndBrand } from '@/api/vehicle/vehicleFormat';
import { Box, colors, LogoTarvio, Typography } from '@/design-system';
import { useUser } from '@/hooks/user/useUser';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { getFirstName } from '@/utils/names';

export const HomeHeader = () => {
  const insets = useSafeAreaInsets();
  const { data: user } = useUser();
  const { data: vehicle } = useVehicle();

  return (
    <Box pt={insets.top + 24} pb="24px">
      <LogoTarvio fill={colors.neutral_white} />
      <Typography type="h2" color="neutral_white" mt="24px" role="heading">
        {`Oi ${getFirstName(user.user.name)}, tudo certo?`}
      </Typography>
      {vehicle.licensePlate ? (
        <Typography color="neutral_white" mt="8px">
          {`${formatModelAndBrand(vehicle)} · ${formatLicensePlate(vehicle.licensePlate)}`}
        </Typography>
      ) : null}
    </Box>
  );
};
