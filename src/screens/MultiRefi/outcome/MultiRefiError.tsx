import { useEffect } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { ResultScreen } from '@/components/feedback/ResultScreen';
import { Box, Button, Typography } from '@/design-system';
import { useLeaveToServices } from '@/hooks/navigation/useLeaveToServices';

import { useMultiRefiNavigation, useMultiRefiParams } from '../routes';

/** The simulation failed, so nobody knows whether there are offers. */
export const MultiRefiError = () => {
  const navigation = useMultiRefiNavigation();
  const { isOfOffers } = useMultiRefiParams<'MultiRefiError'>();
  useEffect(() => sendEvent('VISUALIZOU_TELA_NAO_HA_OFERTAS_DISPONIVEIS'), []);

  return (
    <ResultScreen
      isEnd
      picture="img/fallback-vermelho.png"
      title="Tivemos um problema"
      text="Não conseguimos procurar propostas de empréstimo agora."
      action="Fechar"
      onPress={useLeaveToServices()}
      fixedBottomExtraComponent={
        <Box px="24px">
          <Button
            outlined
            text="Tentar de novo"
            onPress={() => (isOfOffers ? navigation.replace('MultiRefiQuotations') : navigation.goBack())}
          />
        </Box>
      }
    >
      <Typography type="body2" weight={700} align="center">
        Você pode tentar de novo daqui a pouco.
      </Typography>
    </ResultScreen>
  );
};
