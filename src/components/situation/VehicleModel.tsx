import { useNavigation, useRoute } from '@react-navigation/native';

import { formatLicensePlate, formatModelAndBrand } from '@/api/vehicle/vehicleFormat';
import { Box, colors, Link, Row, Typography } from '@/design-system';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

/** The current vehicle, and a button to choose another one. If the vehicle fails to load, only that button is left. */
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

/** The same height as the loaded content. */
const Skeleton = () => (
  <Box testID="skeleton-placeholder" role="progressbar" aria-label="Carregando o veículo" mb="16px" h={62.4}>
    <Box w="60%" h={20} mb="10px" mt="2px" borderRadius="4px" bg={colors.neutral_light} />
    <Box w="55%" h={30} borderRadius="4px" bg={colors.neutral_light} />
  </Box>
);
