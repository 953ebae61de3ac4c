import { Box, Disclaimer } from '@/design-system';

/** A warning beside the payment button: the amounts have changed since the person saw them. */
export const OrderChanged = (margin: { mt?: '16px'; mb?: '8px' | '16px' }) => (
  <Box {...margin} role="alert">
    <Disclaimer color="YELLOW" noIcon text="Seu pedido foi atualizado. Confira os itens e o valor antes de pagar." />
  </Box>
);
