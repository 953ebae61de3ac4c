/*
 * Asks the person to confirm the price before the purchase starts. The parent owns the visibility:
 * the drawer reports each wish to close through handleCloseDrawer and keeps no open state. The fee
 * comes from the services and the year from the licensing data.
 */
import { Button, Drawer, Typography } from '@/design-system';
import { DrawerBody, DrawerFooter } from '@/design-system/Drawer';
import { useBuyCrlv } from '@/hooks/crlv/useBuyCrlv';
import { useTarvioServices } from '@/hooks/services/useTarvioServices';
import { useVehicleLicensingInfos } from '@/hooks/vehicle/useVehicleLicensingInfos';
import { formatAmount } from '@/utils/money';

type CrlvDrawerProps = { isVisible: boolean; handleCloseDrawer: () => void };

/** Shows the price of the vehicle's digital document, and a button to buy it. */
export const CrlvDrawer = ({ isVisible, handleCloseDrawer }: CrlvDrawerProps) => {
  const { buy, isLoading } = useBuyCrlv();
  const { ecrlvService } = useTarvioServices().data;
  const { lastLicensePaid } = useVehicleLicensingInfos().data;
  // The price below is read from this service, so without it there is nothing to show. The return
  // has to stay after the hooks, which must run on every render.
  if (!ecrlvService) return null;

  // The drawer closes first, then the purchase starts.
  const goOn = () => {
    handleCloseDrawer();
    buy();
  };

  return (
    <Drawer isVisible={isVisible} handleCloseDrawer={handleCloseDrawer} aria-label="CRLV Digital">
      <Typography type="subtitle1" align="center" role="heading" mb="16px">
        CRLV Digital
      </Typography>
      <DrawerBody>
        <Typography align="center" mb="16px">
          Para você ter o CRLV digital aqui no Tarvio, cobramos o valor de {formatAmount(ecrlvService.fee.value)}
        </Typography>
        <Typography type="body2" color="neutral_dark" align="center">
          Segundo o Detran, o documento disponível para você atualmente é o CRLV {lastLicensePaid}
        </Typography>
      </DrawerBody>
      <DrawerFooter>
        <Button contained text="Seguir para o pagamento" isLoading={isLoading} onPress={goOn} mb="8px" />
        <Button text="Cancelar" onPress={handleCloseDrawer} />
      </DrawerFooter>
    </Drawer>
  );
};
