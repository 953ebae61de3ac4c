import { StackActions, useNavigation } from '@react-navigation/native';

import { sendEvent } from '@/analytics/analytics';
import { Box, Button, colors, Drawer, Icons, Typography } from '@/design-system';
import { useOpenHome } from '@/hooks/home/useOpenHome';

type ChangeVehicleDrawerProps = {
  isVisible: boolean;
  /** The plate of the current vehicle. */
  found: string;
  /** The plate of the licensing order. */
  expected: string;
  hide: () => void;
};

/**
 * The order is for another vehicle than the current one. Its fines show only after the person has changed to that vehicle.
 */
export const ChangeVehicleDrawer = ({ isVisible, found, expected, hide }: ChangeVehicleDrawerProps) => {
  const navigation = useNavigation();
  const openHome = useOpenHome();

  const changeVehicle = () => {
    hide();
    sendEvent('CLICOU_BOTAO_ALTERAR_VEICULO_EM_COMO_RESOLVER_RENAINF', {
      PLACA_ENCONTRADA: found,
      PLACA_ESPERADA: expected,
    });
    navigation.dispatch(StackActions.replace('VehicleEdit', { autoFillPlate: expected }));
  };

  const leave = () => {
    hide();
    openHome();
  };

  return (
    <Drawer isVisible={isVisible} handleCloseDrawer={leave}>
      <Box alignItems="center" style={{ gap: 16 }}>
        <Icons icon="Warning" width={48} height={48} fill={colors.status_error} />
        <Typography type="subtitle2" role="heading">
          Alterar veículo
        </Typography>
        <Typography type="body2" align="center" color="neutral_dark">
          {`Para continuar com o desbloqueio e encontrar as informações corretas, é preciso alterar para o veículo com placa ${expected}`}
        </Typography>
        <Button contained w="100%" text="Alterar veículo" onPress={changeVehicle} />
      </Box>
    </Drawer>
  );
};
