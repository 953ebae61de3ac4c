import { useEffect } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { ResultScreen } from '@/components/feedback/ResultScreen';
import { Typography } from '@/design-system';
import { useLeaveToServices } from '@/hooks/navigation/useLeaveToServices';

/** All lenders have refused. */
export const MultiRefiRejectForAllPartners = () => {
  useEffect(() => sendEvent('VISUALIZOU_TELA_NAO_HA_OFERTAS_DISPONIVEIS'), []);

  return (
    <ResultScreen
      isEnd
      picture="img/fallback-no-proposal.png"
      title="Ainda não encontramos nenhuma oferta para você"
      text="Infelizmente, não conseguimos achar nenhuma opção de empréstimo para você."
      action="Fechar"
      onPress={useLeaveToServices()}
    >
      <Typography weight={700} align="center">
        Mas, vamos te avisar assim que isso mudar!
      </Typography>
    </ResultScreen>
  );
};
