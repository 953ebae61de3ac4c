import { useEffect } from 'react';

import { sendEventAndBraze } from '@/analytics/analytics';
import { ResultScreen } from '@/components/feedback/ResultScreen';
import { colors, Icons, ShapeIcon } from '@/design-system';
import { useLeaveToServices } from '@/hooks/navigation/useLeaveToServices';

/** Creditas has refused the loan. */
export const CreditasLoanFailureScreen = () => {
  useEffect(() => sendEventAndBraze('VISUALIZOU_A_TELA_DE_PROPOSTA_NEGADA', { PARCEIRO: 'Creditas' }), []);
  return (
    <ResultScreen
      isEnd
      headerTitle="Simulação de empréstimos"
      picture={
        <ShapeIcon
          icon="Fechar"
          iconSize={32}
          width={64}
          height={64}
          iconColor={colors.status_error}
          background={colors.status_error_light}
        />
      }
      title="Crédito não liberado"
      titleColor="status_error"
      text="Infelizmente, a Creditas não tem uma oferta para você no momento."
      action="Fechar"
      onPress={useLeaveToServices()}
    >
      <Icons icon="CreditasLogo" width={128} height={24} />
    </ResultScreen>
  );
};
