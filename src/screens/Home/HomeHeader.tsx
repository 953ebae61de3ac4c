import { useNavigation } from '@react-navigation/native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { formatLicensePlate, formatModelAndBrand } from '@/api/vehicle/vehicleFormat';
import { Box, colors, Link, LogoTarvio, Row, Typography } from '@/design-system';
import { useUser } from '@/hooks/user/useUser';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { getFirstName } from '@/utils/names';

import { HeaderButtons } from './HeaderButtons';

export const HomeHeader = () => {
  const navigation = useNavigation();
  const insets = useSafeAreaInsets();
  const { data: user } = useUser();
  const { data: vehicle } = useVehicle();

  return (
    <Box pt={insets.top + 24} pb="24px">
      <Row alignItems="center" justifyContent="space-between">
        <LogoTarvio fill={colors.neutral_white} />
        <HeaderButtons />
      </Row>
      <Typography type="h2" color="neutral_white" mt="24px" role="heading">
        {`Oi ${getFirstName(user.user.name)}, tudo certo?`}
      </Typography>
      {user.user.lastVehicleId ? (
        <Row alignItems="center" justifyContent="space-between" minHeight={48} mt="8px">
          <Box flexShrink={1} mr="16px">
            <Typography color="neutral_white">{formatModelAndBrand(vehicle)}</Typography>
            <Typography color="neutral_white">{formatLicensePlate(vehicle.licensePlate)}</Typography>
          </Box>
          <Link
            text="Trocar veículo"
            color={colors.neutral_white}
            onPress={() => navigation.navigate('VehicleEdit', { previousScreen: 'Home' })}
          />
        </Row>
      ) : null}
    </Box>
  );
};
