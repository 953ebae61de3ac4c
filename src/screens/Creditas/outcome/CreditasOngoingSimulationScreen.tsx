import { useEffect } from 'react';

import { sendEvent, sendUxcamEvent } from '@/analytics/analytics';
import { ResultScreen } from '@/components/feedback/ResultScreen';
import { ProposalScreen } from '@/components/loans/ProposalScreen';
import { Icons, Typography } from '@/design-system';
import { useEligibilityRefi, useRefiPooling } from '@/hooks/loans/useRefi';
import { useLeadOn } from '@/hooks/navigation/useLeadOn';
import { useLeaveToServices } from '@/hooks/navigation/useLeaveToServices';

import { useCreditasNavigation } from '../routes';

const HEADER = 'Simulação de empréstimos';

/** A reload may come when there is no loan any more: nobody looks at anything then. */
export const CreditasOngoingSimulationScreen = () =>
  useEligibilityRefi().data?.isCustomer === false ? (
    <ProposalScreen partner="CREDITAS" headerTitle={HEADER} Content={Analysis} />
  ) : (
    <Analysis />
  );

/** Creditas looks at the proposal. Its answer leads on by itself. */
const Analysis = () => {
  const navigation = useCreditasNavigation();
  const status = useRefiPooling({ useCase: 'REFI_ONGOING_SIMULATION' }).data?.status;
  useEffect(() => {
    sendUxcamEvent('VISUALIZOU_A_TELA_ANALISANDO_A_SUA_PROPOSTA');
    sendEvent('VISUALIZOU_A_TELA_ANALISANDO_SUA_PROPOSTA');
  }, []);
  const isApproved = status === 'CREDITO_APROVADO';
  useLeadOn(isApproved || status === 'NEGADO', () =>
    navigation.reset({
      index: 0,
      routes: [{ name: isApproved ? 'RefiLoanTimelineScreen' : 'RefiLoanFailureScreen' }],
    }),
  );

  return (
    <ResultScreen
      isEnd
      headerTitle={HEADER}
      picture="img/fallback-azul.png"
      title="Analisando sua proposta"
      text="A Creditas já está avaliando seu pedido de crédito. Isso pode levar algum tempo."
      action="Fechar"
      onPress={useLeaveToServices()}
    >
      <Typography weight={700} align="center">
        Assim que estiver pronto, o Tarvio te avisa por aqui!
      </Typography>
      <Icons icon="CreditasLogo" width={128} height={24} />
    </ResultScreen>
  );
};
