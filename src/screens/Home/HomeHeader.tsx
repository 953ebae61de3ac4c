import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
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
      {!isHomeIpvaEnabled && <View style={styles.band} />}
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

// Behind all of the header, however large its texts are, to both edges of the page and on behind the first card.
const styles = StyleSheet.create({
  // Where less is left the link goes under it: a narrower text would break within its words.
  vehicle: { flexGrow: 1, flexShrink: 1, flexBasis: 150 },
  band: {
    position: 'absolute',
    top: 0,
    left: -20,
    right: -20,
    bottom: -145,
    backgroundColor: colors.brand_primary_darkest,
  },
});

const CurrentVehicle = ({ color }: { color: ColorName }) => {
  const navigation = useNavigation();
  const { data: vehicle } = useVehicle();
  return (
    <Row alignItems="center" justifyContent="space-between" flexWrap="wrap" minHeight={48} mt="8px">
      <Box mr="16px" style={styles.vehicle}>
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
