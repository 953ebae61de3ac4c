import { useEffect } from 'react';

import { sendEvent, sendUxcamEvent } from '@/analytics/analytics';
import { ResultScreen } from '@/components/feedback/ResultScreen';
import { ProposalScreen } from '@/components/loans/ProposalScreen';
import { getScreenNameAccordingCreditasProposalStatus } from '@/components/orders/openUnifiedOrder';
import { Box, Button, Icons, Typography } from '@/design-system';
import { useEligibilityRefi, useRefiPooling } from '@/hooks/loans/useRefi';
import { useLeadOn } from '@/hooks/navigation/useLeadOn';
import { useLeaveToServices } from '@/hooks/navigation/useLeaveToServices';
import type { CreditasStackParams } from '@/navigation/routes';

import { useCreditasNavigation } from '../routes';

const HEADER = 'Simulação de empréstimos';

/** After a reload, the person may no longer have a loan. Then this screen must not say that it is being checked. */
export const CreditasOngoingSimulationScreen = () =>
  useEligibilityRefi().data?.isCustomer === false ? (
    <ProposalScreen partner="CREDITAS" headerTitle={HEADER} Content={Analysis} />
  ) : (
    <Analysis />
  );

/** Creditas is checking the proposal. Its answer opens the next screen automatically. */
const Analysis = () => {
  const navigation = useCreditasNavigation();
  const status = useRefiPooling({ useCase: 'REFI_ONGOING_SIMULATION' }).data?.status;
  useEffect(() => {
    sendUxcamEvent('VISUALIZOU_A_TELA_ANALISANDO_A_SUA_PROPOSTA');
    sendEvent('VISUALIZOU_A_TELA_ANALISANDO_SUA_PROPOSTA');
  }, []);
  const showOnly = (name: keyof CreditasStackParams) => navigation.reset({ index: 0, routes: [{ name }] });
  const isApproved = status === 'CREDITO_APROVADO';
  useLeadOn(isApproved || status === 'NEGADO', () =>
    showOnly(isApproved ? 'RefiLoanTimelineScreen' : 'RefiLoanFailureScreen'),
  );
  /** After a reload, the loan may already have a later status than the approval. */
  const isFurtherOn =
    !isApproved && status && getScreenNameAccordingCreditasProposalStatus({ status }) === 'RefiLoanTimelineScreen';

  return (
    <ResultScreen
      isEnd
      headerTitle={HEADER}
      picture="img/fallback-azul.png"
      title="Analisando sua proposta"
      text="A Creditas já está avaliando seu pedido de crédito. Isso pode levar algum tempo."
      action="Fechar"
      onPress={useLeaveToServices()}
      fixedBottomExtraComponent={
        isFurtherOn ? (
          <Box px="24px">
            <Button outlined text="Acompanhar meu pedido" onPress={() => showOnly('RefiLoanTimelineScreen')} />
          </Box>
        ) : undefined
      }
    >
      <Typography weight={700} align="center">
        {isFurtherOn ? 'Seu pedido já avançou!' : 'Assim que estiver pronto, o Tarvio te avisa por aqui!'}
      </Typography>
      <Icons icon="CreditasLogo" width={128} height={24} />
    </ResultScreen>
  );
};
