import { logEvent } from '@/analytics/analytics';
import { drawersManager } from '@/components/drawers/drawersManager';
import { Box, Button, Separator, Typography } from '@/design-system';
import { DrawerFooter, DrawerHeader } from '@/design-system/Drawer';
import { TextRow } from '@/design-system/TextRow';
import { useOpenCheckout } from '@/hooks/checkout/useOpenCheckout';
import { useLicensingDebits } from '@/hooks/licensing/useLicensingDebits';

/** All items that must be paid to license the vehicle. */
export const HomeLicensingDrawer = () => {
  const { drawerDescription, debits } = useLicensingDebits().data;
  return (
    <>
      <DrawerHeader>
        <Typography type="subtitle1" role="heading" mb="16px">
          Licencie o seu veículo
        </Typography>
      </DrawerHeader>
      <Typography mb="16px">{drawerDescription}</Typography>
      <Separator />
      <Typography type="caption" mt="16px" mb="8px">
        {'Resumo dos valores: '}
      </Typography>
      {debits.debitsList?.map(({ label, amount }, index) => (
        <TextRow key={index} justifyContent="space-between" py="4px">
          <Typography type="caption" flexShrink={1} mr="16px">
            {label}
          </Typography>
          <Typography type="caption" weight={700} flexShrink={0}>
            {amount}
          </Typography>
        </TextRow>
      ))}
      <LicensingTotal />
      <SeeDebitsButton version="Sem_Crédito" />
    </>
  );
};

/** The total of these items, under a line. */
export const LicensingTotal = () => (
  <Box mt="8px">
    <Separator />
    <TextRow justifyContent="space-between" mt="16px">
      <Typography>Valor total</Typography>
      <Box alignItems="flex-end" flexShrink={1}>
        <Typography weight={700}>{useLicensingDebits().data.debits.total}</Typography>
        <Typography type="caption" color="status_success" align="right">
          em até 12x no cartão
        </Typography>
      </Box>
    </TextRow>
  </Box>
);

/** Closes its drawer and opens the checkout. */
export const SeeDebitsButton = ({ version }: { version: string }) => {
  const { closeDrawer } = drawersManager;
  const openCheckout = useOpenCheckout();

  const press = () => {
    logEvent('CLICOU_NO_DRAWER_LICENCIAMENTO', { TIPO: version });
    closeDrawer();
    openCheckout();
  };
  return (
    <DrawerFooter>
      <Button contained text="Ver meus débitos" onPress={press} />
    </DrawerFooter>
  );
};
