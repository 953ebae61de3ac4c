import { useNavigation, useRoute } from '@react-navigation/native';

import { formatLicensePlate, formatModelAndBrand } from '@/api/vehicle/vehicleFormat';
import { Box, colors, Link, Row, Typography } from '@/design-system';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

/** Which vehicle it is about, and the way to another one, which is all that is left of one that fails to load. */
export const VehicleModel = () => {
  const { name } = useRoute();
  const navigation = useNavigation();
  const { data: vehicle, isLoading, isError } = useVehicle();
  const isKnown = Boolean(vehicle.licensePlate) && !isLoading;
  if (!isKnown && !isError) return <Skeleton />;

  const model = formatModelAndBrand(vehicle);
  return (
    <Box mb="16px">
      {model ? <Typography>{model}</Typography> : null}
      <Row alignItems="center" justifyContent="space-between" flexWrap="wrap">
        {isKnown && (
          <Typography type="h2" color="neutral_dark" mr="16px">
            {formatLicensePlate(vehicle.licensePlate)}
          </Typography>
        )}
        <Link
          type="DARK"
          icon="Reload"
          text="Trocar veículo"
          onPress={() => navigation.navigate('VehicleEdit', { previousScreen: name })}
        />
      </Row>
    </Box>
  );
};

/** As high as what takes its place. */
const Skeleton = () => (
  <Box testID="skeleton-placeholder" role="progressbar" aria-label="Carregando o veículo" mb="16px" h={62.4}>
    <Box w="60%" h={20} mb="10px" mt="2px" borderRadius="4px" bg={colors.neutral_light} />
    <Box w="55%" h={30} borderRadius="4px" bg={colors.neutral_light} />
  </Box>
);
