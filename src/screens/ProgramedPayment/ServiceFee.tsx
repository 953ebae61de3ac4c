/*
 * Shows the fee beside a link that opens a drawer about the service. Until the fee is known, its
 * place holds a loading text or, after a failure, a link that fetches it again.
 */
import { useState } from 'react';

import { Box, Link, Row, SimpleDrawer, Typography } from '@/design-system';
import { useTarvioServices } from '@/hooks/services/useTarvioServices';
import { formatAmount } from '@/utils/money';

/** The app's fee for paying debits. */
export const ServiceFee = () => {
  const { data, isSuccess, isLoading, refetch } = useTarvioServices();
  const [isExplained, setIsExplained] = useState(false);
  // This is false until the services have loaded, and the drawer then leaves out its sentence
  // about the amount. If there is no DEBITOS service or it has no fee, the amount is that of 0.
  const fee = isSuccess && formatAmount(data.services.find(({ type }) => type === 'DEBITOS')?.fee?.value ?? 0);

  return (
    <Box pt="16px">
      <Row alignItems="center" justifyContent="space-between" flexWrap="wrap" style={{ gap: 8 }}>
        <Link
          role="button"
          type="DARK"
          text="Serviço Tarvio - Débitos"
          icon="Ajuda"
          onPress={() => setIsExplained(true)}
        />
        {fee || isLoading ? (
          <Typography type="body2">{fee || 'Carregando…'}</Typography>
        ) : (
          <Link role="button" type="DARK" text="Ver o valor" icon="Atualizar" onPress={() => refetch()} />
        )}
      </Row>
      <SimpleDrawer
        isVisible={isExplained}
        handleCloseDrawer={() => setIsExplained(false)}
        title="Serviço Tarvio Débitos"
        description={`${fee ? `Solicitamos o valor de ${fee} pelo serviço de pagamento do seu débito.\n\n` : ''}O Serviço de Débitos do Tarvio oferece a comodidade de, em poucos cliques, quitar o débito do seu veículo, de forma prática e segura.`}
      />
    </Box>
  );
};
