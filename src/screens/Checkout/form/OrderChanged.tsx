import { Box, Disclaimer } from '@/design-system';

/** Stands beside the button that pays, where the amounts aren't what the person saw before. */
export const OrderChanged = (margin: { mt?: '16px'; mb?: '8px' | '16px' }) => (
  <Box {...margin} role="alert">
    <Disclaimer color="YELLOW" noIcon text="Seu pedido foi atualizado. Confira os itens e o valor antes de pagar." />
  </Box>
);
