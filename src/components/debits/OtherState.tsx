import { useNavigation } from '@react-navigation/native';

import { RemotePicture } from '@/components/media/RemotePicture';
import { Box, Button, Typography } from '@/design-system';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { states } from '@/utils/states';

/** For a vehicle of a state that the app doesn't serve. */
export const OtherState = () => {
  const navigation = useNavigation();
  const { uf } = useVehicle().data;
  const state = states.find(({ value }) => value === uf);

  return (
    <Box alignItems="center">
      <RemotePicture path="img/framing-empty.png" width={160} height={120} />
      {state && (
        <Typography type="subtitle2" role="heading" align="center" mt="16px">
          {`Estamos acelerando para chegar ${state.pronoun} ${state.label}`}
        </Typography>
      )}
      <Typography color="neutral_dark" align="center" mt="16px" mb="16px">
        Por enquanto, não é possível consultar veículos do seu estado, mas estamos acelerando pra chegar até você!
      </Typography>
      <Button text="Adicionar veículo" onPress={() => navigation.navigate('VehicleEdit')} />
    </Box>
  );
};
