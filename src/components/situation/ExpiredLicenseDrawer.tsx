import { hasDebitsNotInProcess } from '@/api/debits/debits';
import { WarningHeader } from '@/components/modals/WarningHeader';
import { Box, Button, Typography } from '@/design-system';
import { DrawerBody, DrawerFooter } from '@/design-system/Drawer';
import { useOpenCheckout } from '@/hooks/checkout/useOpenCheckout';
import { useDebits } from '@/hooks/debits/useDebits';

/** Warns about an overdue licensing, and opens its payment if it can be paid. */
export const ExpiredLicenseDrawer = ({ closeDrawer }: { closeDrawer: () => void }) => {
  const openCheckout = useOpenCheckout();
  // If the person has already paid, they only have to wait for the result.
  const isPayable = useDebits().data.debits_groups.some(
    ({ type, debits }) => type === 'LICENCIAMENTO' && hasDebitsNotInProcess(debits),
  );

  const pay = () => {
    closeDrawer();
    openCheckout();
  };

  return (
    <Box testID="expired-license-drawer">
      <WarningHeader title="Seu documento está atrasado" />
      <DrawerBody>
        <Typography type="body2" color="neutral_dark" align="center" mb="16px">
          Cuidado! O licenciamento do seu veículo está atrasado. Em caso de blitz, seu veículo pode ser apreendido e
          levado ao pátio.
        </Typography>
        {isPayable && (
          <Typography type="body2" color="neutral_dark" align="center" mb="16px">
            Mas pode ficar tranquilo que com o Tarvio você pode pagar seu licenciamento em até 12x no cartão de crédito!
          </Typography>
        )}
      </DrawerBody>
      <DrawerFooter>
        {isPayable && <Button contained text="Quero licenciar meu veículo" onPress={pay} mb="8px" />}
        <Button outlined text="Fechar" onPress={closeDrawer} />
      </DrawerFooter>
    </Box>
  );
};
