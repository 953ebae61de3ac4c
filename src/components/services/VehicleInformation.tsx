import { useState } from 'react';

import { getVehicleIconName } from '@/api/vehicle/getVehicleIconName';
import { formatLicensePlate } from '@/api/vehicle/vehicleFormat';
import { LoadingShimmer } from '@/components/loaders/LoadingShimmer';
import { Box, colors, Row, Separator, ShapeIcon, Typography } from '@/design-system';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { toTitleCase } from '@/utils/names';

/** Names the current vehicle, because the services are for it. */
export const VehicleInformation = () => {
  const { data, isLoading } = useVehicle();
  const [isAwaited] = useState(isLoading);
  const { model, licensePlate } = data;
  if (isLoading) return <LoadingShimmer label="Carregando o veículo" height={HEIGHT} />;
  if (!model || !licensePlate) return isAwaited && <Box h={HEIGHT} />;
  return (
    <Box bg={colors.neutral_white} minHeight={HEIGHT} style={{ gap: 4 }}>
      <Typography type="caption" color="neutral_dark">
        Veículo
      </Typography>
      <Typography type="subtitle2">{toTitleCase(model)}</Typography>
      <Typography type="body2" color="neutral_dark" mb="16px">
        {formatLicensePlate(licensePlate)}
      </Typography>
      <Separator />
    </Box>
  );
};

/** The services below stay in place when the vehicle comes or fails. */
const HEIGHT = 84;

const LONGEST_MODEL = 26;

/** The current vehicle in a row with its icon. Draws nothing while the vehicle's type is unknown. */
export const MaybeVehicleDetails = () => {
  const { tipo, model = '', licensePlate } = useVehicle().data;
  return tipo ? (
    <Row
      alignItems="center"
      p="16px"
      borderWidth={1}
      borderRadius="8px"
      borderColor={colors.neutral_lightest}
      style={{ gap: 16 }}
    >
      <ShapeIcon
        icon={getVehicleIconName(tipo)}
        iconColor={colors.brand_primary_darkest}
        background={colors.brand_primary_lightest}
        iconSize={24}
      />
      <Box flex={1}>
        <Typography type="button" color="neutral_dark">
          {model.length > LONGEST_MODEL ? `${model.slice(0, LONGEST_MODEL)}...` : model}
        </Typography>
        <Typography type="body2">{licensePlate}</Typography>
      </Box>
    </Row>
  ) : null;
};
