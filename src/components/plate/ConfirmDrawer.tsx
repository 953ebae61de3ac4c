import { useRoute } from '@react-navigation/native';

import { sendEvent, sendEventBraze } from '@/analytics/analytics';
import { formatModelAndBrand } from '@/api/vehicle/vehicleFormat';
import type { VehicleRecord } from '@/api/vehicle/vehicleRecord';
import { Box, Button, colors, Drawer, Icons, Row, Separator, Typography } from '@/design-system';
import { DrawerBody, DrawerFooter } from '@/design-system/Drawer';

import { Plate } from './Plate';

type ConfirmDrawerProps = {
  isVisible: boolean;
  vehicle?: Pick<VehicleRecord, 'licensePlate' | 'brand' | 'model' | 'color' | 'modelYear'>;
  /** The screen's name for the analytics of the confirmation. Without it, the current screen's name. */
  screenUserCameFrom?: string;
  handleConfirm: () => void;
  handleCloseDrawer: () => void;
  /** Called for "Corrigir" and for closing, instead of `handleCloseDrawer`. */
  handleCorrectPlate?: () => void;
};

const TITLE = 'Atenção!';

/** Shows the vehicle found for a plate. The person confirms it before it becomes theirs. */
export const ConfirmDrawer = ({
  isVisible,
  vehicle,
  screenUserCameFrom,
  handleConfirm,
  handleCloseDrawer,
  handleCorrectPlate = handleCloseDrawer,
}: ConfirmDrawerProps) => {
  const { name: screen } = useRoute();
  if (!vehicle) return null;
  const plate = vehicle.licensePlate.toUpperCase();

  const confirm = () => {
    sendEvent('CONFIRMOU_TROCA_DE_PLACA', { PLACA: plate, TELA: screenUserCameFrom ?? screen });
    sendEventBraze('CONFIRMOU_TROCA_DE_PLACA', { PLACA: plate });
    handleConfirm();
  };

  const correct = () => {
    sendEvent('CORRIGIU_TROCA_DE_PLACA', { PLACA: plate, TELA: screen });
    sendEventBraze('CORRIGIU_TROCA_DE_PLACA', { PLACA: plate });
    handleCorrectPlate();
  };

  return (
    <Drawer isVisible={isVisible} handleCloseDrawer={correct} aria-label={TITLE}>
      <DrawerBody>
        <Box alignItems="center" mb="16px">
          <Icons icon="Info" fill={colors.brand_primary_darkest} width={48} height={48} />
          <Typography type="subtitle2" mt="8px" role="heading">
            {TITLE}
          </Typography>
          <Typography align="center" mt="8px">
            {'Confirme se você digitou a placa do veículo corretamente: '}
          </Typography>
        </Box>
        <Separator />
        <Box my="12px">
          <Detail label="Veículo" text={formatModelAndBrand(vehicle)} />
        </Box>
        <Row mb="8px">
          {vehicle.color ? <Detail label="Cor" text={vehicle.color} /> : null}
          {vehicle.modelYear ? <Detail label="Ano" text={String(vehicle.modelYear)} /> : null}
        </Row>
      </DrawerBody>
      <DrawerFooter>
        <Box alignItems="center" mb="16px">
          <Plate licensePlate={plate} />
        </Box>
        <Button contained text="Confirmar" onPress={confirm} mb="8px" />
        <Button text="Corrigir" onPress={correct} />
      </DrawerFooter>
    </Drawer>
  );
};

const Detail = ({ label, text }: { label: string; text: string }) => (
  <Box mr="32px">
    <Typography type="caption" color="neutral_dark">
      {label}
    </Typography>
    <Typography weight={700}>{text}</Typography>
  </Box>
);
