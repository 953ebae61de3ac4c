import { useEffect } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { ResultScreen } from '@/components/feedback/ResultScreen';
import { Box } from '@/design-system';

import { SimCardSMSConfirmation } from '../followUp/SimCardSMSConfirmation';
import { useSimNavigation } from '../routes';

/** SIM has got the proposal. The person can do its first step here. */
export const SimProposalCreatedScreen = () => {
  const navigation = useSimNavigation();
  useEffect(() => sendEvent('EMPRESTIMO_VISUALIZOU_TELA_AUTENTICACAO_CELULAR_SIM'), []);
  return (
    <ResultScreen
      picture="img/fallback.png"
      title="Sua proposta de empréstimo foi criada"
      action="Acompanhar meu pedido"
      callToActionProps={{ variant: 'outlined' }}
      onPress={() => navigation.navigate('SimPosPedido')}
    >
      <Box w="100%">
        <SimCardSMSConfirmation />
      </Box>
    </ResultScreen>
  );
};
