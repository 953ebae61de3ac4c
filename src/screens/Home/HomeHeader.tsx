import { useNavigation } from '@react-navigation/native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { formatLicensePlate, formatModelAndBrand } from '@/api/vehicle/vehicleFormat';
import { Box, type ColorName, colors, Link, Row, Typography } from '@/design-system';
import { useIpvaExperience } from '@/hooks/ipva/useIpvaExperience';
import { useNotificationsCount } from '@/hooks/notification/useNotificationsCount';
import { useUser } from '@/hooks/user/useUser';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { getFirstName } from '@/utils/names';

import { HeaderButtons } from './HeaderButtons';

export const HomeHeader = () => {
  const insets = useSafeAreaInsets();
  const { name, lastVehicleId } = useUser().data.user;
  const greeting = `Oi ${getFirstName(name)}`.trim();
  const { isHomeIpvaEnabled } = useIpvaExperience();
  const { data: notices } = useNotificationsCount();

  return (
    <Box pt={insets.top + 24} pb="24px">
      <HeaderButtons notificationsCount={notices?.newNotificationsCount} isHomeIpva={isHomeIpvaEnabled} />
      {isHomeIpvaEnabled ? (
        <>
          <Typography type="subtitle1" mt="16px" role="heading">
            {`${greeting} 👋`}
          </Typography>
          <Typography type="body2">Fique de olho no IPVA do seu Veículo! 👀</Typography>
        </>
      ) : (
        <Typography type="h2" color="neutral_white" mt="24px" role="heading">
          {`${greeting}, tudo certo?`}
        </Typography>
      )}
      {lastVehicleId ? <CurrentVehicle color={isHomeIpvaEnabled ? 'neutral_darkest' : 'neutral_white'} /> : null}
    </Box>
  );
};

const CurrentVehicle = ({ color }: { color: ColorName }) => {
  const navigation = useNavigation();
  const { data: vehicle } = useVehicle();
  return (
    <Row alignItems="center" justifyContent="space-between" minHeight={48} mt="8px">
      <Box flexShrink={1} mr="16px">
        <Typography color={color}>{formatModelAndBrand(vehicle)}</Typography>
        <Typography color={color}>{formatLicensePlate(vehicle.licensePlate)}</Typography>
      </Box>
      <Link
        text="Trocar veículo"
        color={colors[color]}
        onPress={() => navigation.navigate('VehicleEdit', { previousScreen: 'Home' })}
      />
    </Row>
  );
};
