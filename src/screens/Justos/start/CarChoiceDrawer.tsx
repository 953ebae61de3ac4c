/*
 * Shows a drawer with the current vehicle and a single button to confirm it. The parent owns the
 * visibility: it passes isVisible, and onClose has to turn it off. Confirming reports the event,
 * closes the drawer and then opens JustosPersonalInfo, while dismissing the drawer only calls
 * onClose.
 */
import { sendEvent } from '@/analytics/analytics';
import { VehicleInformation } from '@/components/services/VehicleInformation';
import { Box, Button, colors, Drawer, Icons, Typography } from '@/design-system';

import { useJustosNavigation } from '../routes';

/** Asks whether the person wants to insure the current vehicle, before the questions about it. */
export const CarChoiceDrawer = ({ isVisible, onClose }: { isVisible: boolean; onClose: () => void }) => {
  const navigation = useJustosNavigation();
  const confirm = () => {
    sendEvent('CLICOU_PARA_CONFIRMAR_VEICULO_JUSTOS');
    // JustosHome stays mounted below the next screen, and so does its state. Without this call,
    // the drawer would still be open when the person goes back.
    onClose();
    navigation.navigate('JustosPersonalInfo');
  };
  return (
    <Drawer isVisible={isVisible} handleCloseDrawer={onClose} aria-label={QUESTION}>
      <Box style={{ gap: 16 }}>
        <Icons icon="Automovel" width={48} height={48} fill={colors.brand_primary} />
        <Typography type="subtitle2" role="heading">
          {QUESTION}
        </Typography>
        <Typography>Para começar a cotação, verifique se esse é o carro que você quer proteger.</Typography>
        <VehicleInformation />
        <Button contained text="Confirmar" onPress={confirm} />
      </Box>
    </Drawer>
  );
};

/**
 * Serves as both the visible heading and the drawer's aria-label, so that the two can't drift
 * apart.
 */
const QUESTION = 'Você quer cotar um seguro para esse carro?';
