import type { ReactNode } from 'react';

import { Loading } from '@/components/feedback/Loading';
import { Box, Button, Typography } from '@/design-system';

import { useCurrentTariffValue } from '../state/rates';

/**
 * Shows its content only after the fee of the chosen payment method has loaded. An unknown fee doesn't mean that there is
 * none.
 */
export const FeeGate = ({ children }: { children: ReactNode }) => {
  const { isKnown, isError, refetch } = useCurrentTariffValue();
  if (isKnown) return children;
  if (!isError) return <Loading label="Calculando o valor do pedido" />;
  return (
    <Box alignItems="center" py="16px" role="alert">
      <Typography align="center" mb="8px">
        Não conseguimos calcular o valor do seu pedido. Confira sua conexão e tente de novo.
      </Typography>
      <Button outlined text="Tentar de novo" onPress={() => void refetch()} />
    </Box>
  );
};
