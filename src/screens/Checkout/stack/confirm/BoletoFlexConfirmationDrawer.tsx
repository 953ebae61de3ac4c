/*
 * Draws a drawer that announces the move to the partner's page, and leaves both closing and paying
 * to its parent.
 */
import { Box, Button, colors, Drawer, Icons, Typography } from '@/design-system';

/**
 * Everything but `processPayment` is spread onto the `Drawer`, so those two names have to match
 * its props. The button doesn't close the drawer; the parent's handler does that.
 */
type Props = { isVisible: boolean; handleCloseDrawer: () => void; processPayment: () => void };

/** Says that the person continues with a partner for the instalment boleto. */
export const BoletoFlexConfirmationDrawer = ({ processPayment, ...drawer }: Props) => (
  <Drawer {...drawer} aria-label="Boleto Flex">
    <Box alignItems="center" mb="24px">
      <Icons icon="Info" width={40} height={40} fill={colors.brand_primary} />
      <Typography type="subtitle2" role="heading" mt="8px" mb="16px">
        Boleto Flex
      </Typography>
      <Typography type="body2" align="center">
        {`Ao continuar, você será redirecionado para o nosso parceiro para concluir o pagamento.

Após a conclusão você voltará automaticamente para o app do Tarvio.`}
      </Typography>
    </Box>
    <Button contained text="Continuar" onPress={processPayment} mb="16px" />
  </Drawer>
);
