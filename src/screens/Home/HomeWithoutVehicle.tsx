import { useNavigation } from '@react-navigation/native';

import { Box, Button, colors, Typography } from '@/design-system';
import { useUser } from '@/hooks/user/useUser';

export const HomeWithoutVehicle = () => {
  const navigation = useNavigation();
  const { data, isLoading } = useUser();
  if (isLoading || data.user.lastVehicleId) return null;

  return (
    <Box bg={colors.neutral_white} borderRadius={16} p="24px">
      <Typography type="subtitle2" role="heading">
        Cadastre seu veículo
      </Typography>
      <Typography color="neutral_dark" mt="8px" mb="24px">
        Com a placa, mostramos os débitos e a situação dele.
      </Typography>
      <Button
        contained
        text="Cadastrar placa"
        onPress={() => navigation.navigate('VehicleEdit', { previousScreen: 'WithoutVehicle' })}
      />
    </Box>
  );
};
