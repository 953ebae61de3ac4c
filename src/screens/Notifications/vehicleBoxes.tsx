import { useNavigation } from '@react-navigation/native';

import { getVehicleIconName } from '@/api/vehicle/getVehicleIconName';
import { formatLicensePlate, formatModelAndBrand } from '@/api/vehicle/vehicleFormat';
import { Shimmer } from '@/components/loaders/Shimmer';
import { Box, colors, Icons, Row, ShapeIcon, Tip, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { useUser } from '@/hooks/user/useUser';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

/** The vehicle that the notices are about, if it could be loaded. */
export const VehicleBox = () => {
  const { data: vehicle, isLoading } = useVehicle();
  const hasRoom = !useHasLittleRoom();
  if (!isLoading && !vehicle.licensePlate) return null;
  return (
    <Row alignItems="center" minHeight={40} style={{ gap: 16 }}>
      <ShapeIcon icon={getVehicleIconName(vehicle.tipo)} background={colors.neutral_lightest} iconSize={20} />
      {isLoading ? (
        <Shimmer label="Carregando o veículo" flex={1}>
          <Box w="35%" h={20} borderRadius={4} bg={colors.neutral_light} mb="4px" />
          <Box w="75%" h={20} borderRadius={4} bg={colors.neutral_light} />
        </Shimmer>
      ) : (
        <Box flex={1}>
          <Typography type="button">{formatLicensePlate(vehicle.licensePlate)}</Typography>
          <Typography type="body2" numberOfLines={hasRoom ? 1 : undefined}>
            {formatModelAndBrand(vehicle)}
          </Typography>
        </Box>
      )}
    </Row>
  );
};

/** Shows whether the app monitors the vehicle. A press opens the settings for that. */
export const CopilotBox = () => {
  const navigation = useNavigation();
  const { debits, fipe, vehicleRotation } = useUser().data.user.monitoring ?? {};
  const isActive = debits || fipe || vehicleRotation;
  const tip = isActive ? ({ type: 'INFO', text: 'Ativo' } as const) : ({ type: 'ALERT', text: 'Desativado' } as const);
  return (
    <TouchArea
      aria-label={`Avisos, ${tip.text}, configurar`}
      onPress={() => navigation.navigate('NotificationsOptions')}
      style={{ paddingVertical: 8 }}
    >
      <Row alignItems="center" style={{ gap: 8 }}>
        <Typography type="button">Avisos</Typography>
        <Tip {...tip} />
        <Box ml="auto">
          <Icons icon="DirecaoDir" />
        </Box>
      </Row>
      <Typography type="body2">{`${isActive ? 'Estamos' : 'Não estamos'} monitorando seu veículo`}</Typography>
    </TouchArea>
  );
};
