import { Box, Disclaimer } from '@/design-system';

/** Stands above amounts that aren't what the person saw before. */
export const OrderChanged = ({ isTight }: { isTight?: boolean }) => (
  <Box mt={isTight ? undefined : '16px'} mb={isTight ? '8px' : undefined} role="alert">
    <Disclaimer color="YELLOW" noIcon text="Seu pedido foi atualizado. Confira os itens e o valor antes de pagar." />
  </Box>
);
