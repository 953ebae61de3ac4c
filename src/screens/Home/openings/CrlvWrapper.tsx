import { useEffect, useState } from 'react';

import { logEvent } from '@/analytics/analytics';
import { drawersManager } from '@/components/drawers/drawersManager';
import { RemotePicture } from '@/components/media/RemotePicture';
import { Box, Button, Typography } from '@/design-system';
import { DrawerFooter, DrawerHeader } from '@/design-system/Drawer';
import { useBuyCrlv } from '@/hooks/crlv/useBuyCrlv';
import { useTarvioServices } from '@/hooks/services/useTarvioServices';
import { useVehicleLicensingInfos } from '@/hooks/vehicle/useVehicleLicensingInfos';
import { formatAmount } from '@/utils/money';

import { useCrlvOffer } from './useCrlvRules';

/**
 * Offers the vehicle's document, or says that the app can't issue it. The content doesn't change until the drawer closes.
 */
export const CrlvWrapper = () => {
  const [offer] = useState(useCrlvOffer());
  return offer === 'available' ? <CrlvDrawer /> : <CrlvNotAvailableDrawer />;
};

const useTellSight = (card: string) =>
  useEffect(() => logEvent('CRLV_VISUALIZOU_DRAWER_POS_ONBOARDING', { card }), [card]);

const CrlvDrawer = () => {
  const { closeDrawer } = drawersManager;
  const { buy, isLoading } = useBuyCrlv({ isInSteps: true });
  const { ecrlvService } = useTarvioServices().data;
  const { lastLicensePaid } = useVehicleLicensingInfos().data;
  useTellSight('Venda CRLV');

  const goOn = () => {
    closeDrawer();
    buy();
  };

  return (
    <>
      <DrawerHeader>
        <Typography type="h2" align="center" role="heading" mb="16px">
          CRLV Digital
        </Typography>
      </DrawerHeader>
      <Typography type="body2" align="center" mb="16px">
        {'Para você ter o CRLV digital aqui no Tarvio, cobramos o valor de '}
        <Typography type="body2" weight={700} color="neutral_dark">
          {formatAmount(ecrlvService?.fee.value ?? 0)}
        </Typography>
      </Typography>
      <Typography type="body2" align="center" color="neutral_dark">
        Segundo o Detran, o documento disponível para você atualmente é o CRLV {lastLicensePaid}
      </Typography>
      <DrawerFooter>
        <Button
          contained
          text="Seguir para o pagamento"
          isLoading={isLoading}
          disabled={isLoading}
          onPress={goOn}
          mb="8px"
        />
        <Button text="Cancelar" onPress={closeDrawer} />
      </DrawerFooter>
    </>
  );
};

const CrlvNotAvailableDrawer = () => {
  const { closeDrawer } = drawersManager;
  useTellSight('CRLV indisponível');

  return (
    <>
      <DrawerHeader>
        <Box alignItems="center">
          <RemotePicture path="img/fallback-crlv3.png" width={160} height={120} />
          <Typography type="subtitle1" align="center" role="heading" my="16px">
            Documento do veículo (CRLV digital) indisponível
          </Typography>
        </Box>
      </DrawerHeader>
      <Typography type="body2" align="center">
        Infelizmente a emissão do CRLV digital no Tarvio está indisponível para esse veículo
      </Typography>
      <DrawerFooter>
        <Button contained text="Ok, entendi!" onPress={closeDrawer} />
      </DrawerFooter>
    </>
  );
};
