import { Box, Disclaimer } from '@/design-system';

/** Stands beside amounts that aren't what the person saw before. */
export const OrderChanged = () => (
  <Box my="16px" role="alert">
    <Disclaimer color="YELLOW" noIcon text="Seu pedido foi atualizado. Confira os itens e o valor antes de pagar." />
  </Box>
);
