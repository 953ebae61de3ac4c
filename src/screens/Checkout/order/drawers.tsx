import { ownerDocumentField } from '@/components/forms/ownerDocumentField';
import { RenderControlledFieldList } from '@/components/forms/RenderControlledFieldList';
import { RemotePicture } from '@/components/media/RemotePicture';
import { Box, Button, colors, Drawer, Icons, Separator, Typography } from '@/design-system';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { formatAmount } from '@/utils/money';

import { usePaymentForm } from '../form/paymentForm';
import { SummaryLine } from '../form/SummaryLine';
import { useCheckoutItemsSummary } from '../state/useOrderSummary';

type DrawerProps = { isVisible: boolean; handleCloseDrawer: () => void };

export const ErrorDrawer = ({ message, ...drawer }: DrawerProps & { message: string }) => (
  <Drawer {...drawer} aria-label="Ops! Algo deu errado...">
    <Box alignItems="center" mb="24px">
      <Typography type="subtitle1" align="center" role="heading" mb="16px">
        Ops! Algo deu errado...
      </Typography>
      <RemotePicture path="img/PaymentError.png" width={104} height={127} />
      <Typography mt="16px">{message}</Typography>
    </Box>
    <Button contained text="Valeu, Tarvio!" onPress={drawer.handleCloseDrawer} mb="16px" />
  </Drawer>
);

/** The order's items and total. */
export const OrderItemsDetailDrawer = (drawer: DrawerProps) => {
  const { total } = useCheckout();
  const { data: lines } = useCheckoutItemsSummary();
  return (
    <Drawer {...drawer} aria-label="Resumo do pedido">
      {lines.map(({ name, value }) => (
        <SummaryLine key={name} name={name} value={formatAmount(value ?? 0)} />
      ))}
      <Separator />
      <SummaryLine name="Total" value={formatAmount(total)} />
      <Button contained text="Continuar" onPress={drawer.handleCloseDrawer} mt="16px" mb="16px" />
    </Drawer>
  );
};

const field = { ...ownerDocumentField, name: 'vehicle.vehicleOwnerDocument' } as const;

/** Asks for the vehicle's owner. The text is checked only if the person closes the drawer with its button. */
export const OwnerDocumentDrawer = (drawer: DrawerProps) => {
  const { trigger } = usePaymentForm();
  const confirm = async () => {
    if (await trigger(field.name)) drawer.handleCloseDrawer();
  };
  return (
    <Drawer {...drawer} aria-label="CPF/CNPJ do proprietário">
      <Box alignItems="center" mb="24px">
        <Icons icon="Pessoa" fill={colors.brand_primary} width={40} height={40} />
        <Typography type="subtitle2" align="center" role="heading" mt="8px" mb="8px">
          Qual é o CPF/CNPJ do proprietário do veículo?
        </Typography>
        <Typography type="body2" align="center">
          Precisamos identificar o proprietário do veículo para emitir o documento.
        </Typography>
      </Box>
      <RenderControlledFieldList items={[field]} />
      <Button contained text="Valeu, Tarvio!" onPress={() => void confirm()} mt="24px" mb="16px" />
    </Drawer>
  );
};
