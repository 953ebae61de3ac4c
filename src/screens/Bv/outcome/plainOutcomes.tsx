import { type ComponentProps, useEffect } from 'react';

import { amplitudeEventRefiVisualizouTelaDePropostaNegada } from '@/analytics/funnels/loans';
import { ResultScreen } from '@/components/feedback/ResultScreen';
import { Icons, Typography } from '@/design-system';
import { useLeaveToServices } from '@/hooks/navigation/useLeaveToServices';

import { useBvParams } from '../routes';

type OutcomeProps = Pick<ComponentProps<typeof ResultScreen>, 'picture' | 'title' | 'text'> & { next: string };

/** The status of a proposal that needs nothing from the person. */
const Outcome = ({ next, ...result }: OutcomeProps) => (
  <ResultScreen {...result} action="Fechar" onPress={useLeaveToServices()}>
    <Typography weight={700} align="center">
      {next}
    </Typography>
    <Icons icon="BvBank1" width={64} height={64} />
  </ResultScreen>
);

export const BvBankProposalPendenteScreen = () => (
  <Outcome
    picture="img/fallback-azul.png"
    title="Analisando sua proposta"
    text="O BV já está avaliando seu pedido de empréstimo. Isso pode levar um tempo."
    next="Assim que estiver pronto, o BV vai entrar em contato!"
  />
);

export const BvBankProposalDeniedScreen = () => {
  const { comeToThisScreenFrom: sourceScreen = 'Deeplink' } = useBvParams<'BvBankProposalDeniedScreen'>();
  useEffect(() => amplitudeEventRefiVisualizouTelaDePropostaNegada({ sourceScreen }), [sourceScreen]);
  return (
    <Outcome
      picture="img/fallback-vermelho.png"
      title="Empréstimo não aprovado"
      text="Por enquanto, não foi possível continuar com o seu pedido de empréstimo."
      next="Vamos te avisar assim que isso mudar."
    />
  );
};

export const BvBankStatusConcluido = () => (
  <Outcome
    picture="img/fallback-verde.png"
    title="Dinheiro pago"
    text="Seu pedido de empréstimo foi concluído e o dinheiro foi pago."
    next="Agora é só realizar seus sonhos!"
  />
);
