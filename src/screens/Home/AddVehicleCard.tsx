import { useNavigation } from '@react-navigation/native';

import { sendEvent, sendEventBraze } from '@/analytics/analytics';
import { RemotePicture } from '@/components/media/RemotePicture';
import { Box, Button, colors, Typography } from '@/design-system';
import { useFetchVehicleMutation } from '@/hooks/vehicle/useFetchVehicleMutation';

import { RefusedPlate } from './RefusedPlate';

/** Asks a person without a vehicle to add one. If their last plate was refused, it explains why. */
export const AddVehicleCard = () => {
  const navigation = useNavigation();
  const { error, variables } = useFetchVehicleMutation();

  const addVehicle = (autoFillPlate?: string) => {
    sendEvent('CLICOU_NO_BOTAO_ADICIONAR_VEICULO', { TELA: 'Home' });
    sendEventBraze('CLICOU_NO_BOTAO_ADICIONAR_VEICULO', { SOURCE: 'Home' });
    navigation.navigate('VehicleEdit', { previousScreen: 'WithoutVehicle', autoFillPlate });
  };

  return (
    <Box bg={colors.neutral_white} borderRadius="8px" p="24px">
      {error ? (
        <RefusedPlate error={error} plate={variables?.plate ?? ''} onCorrect={addVehicle} />
      ) : (
        <Box alignItems="center">
          <RemotePicture path="img/car-faded.png" width={160} height={96} />
          <Typography type="subtitle2" align="center" mt="16px" role="heading">
            Cadastre seu veículo
          </Typography>
          <Typography type="body2" color="neutral_dark" align="center" maxWidth={240} mt="8px" mb="24px">
            Para visualizar seus débitos, adicione a placa do seu veículo
          </Typography>
          <Button contained text="Adicionar veículo" onPress={() => addVehicle()} />
        </Box>
      )}
    </Box>
  );
};
