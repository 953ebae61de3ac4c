import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { RemotePicture } from '@/components/media/RemotePicture';
import { Box, type BoxProps, Button, colors, Typography } from '@/design-system';

type VehicleTopContainerProps = BoxProps & {
  carModel?: string;
  carPlate: string;
  /** True if the vehicle's model is known, not only its plate. */
  hasFipeModelCar?: boolean;
  /** Called to choose another vehicle. */
  vehicleEdit?: () => void;
  /** Called instead of `vehicleEdit` while the model isn't known. */
  updateVehicle?: () => void;
};

/** Shows the vehicle that a screen is about. */
export const VehicleTopContainer = ({
  carModel,
  carPlate,
  hasFipeModelCar,
  vehicleEdit,
  updateVehicle,
  ...header
}: VehicleTopContainerProps) => (
  <Box bg={colors.neutral_white} alignItems="center" pt={Math.max(20, useSafeAreaInsets().top)} {...header}>
    {vehicleEdit && (
      <Box w="100%" alignItems="flex-end" px="20px">
        <Button outlined text="Trocar veículo" onPress={hasFipeModelCar ? vehicleEdit : updateVehicle} />
      </Box>
    )}
    {hasFipeModelCar ? (
      <>
        <RemotePicture path="img/car-present.png" width={180} height={90} />
        <Typography weight={700} size="21px" align="center" role="heading">
          {carModel}
        </Typography>
      </>
    ) : (
      <RemotePicture path="img/car-faded.png" width={180} height={90} style={{ marginVertical: 20 }} />
    )}
    <Typography align="center">{carPlate}</Typography>
  </Box>
);
