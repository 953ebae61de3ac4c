import { useEffect, useState } from 'react';

import { isWholeQuotation } from '@/api/loans/quotation';
import { ScreenMessage } from '@/components/feedback/ScreenMessage';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { PartnerDrawer, PickedOffer } from '@/components/loans/PickedOffer';
import { Box, Disclaimer, Typography } from '@/design-system';
import { useGoBack } from '@/design-system/useGoBack';
import { useRefi } from '@/hooks/loans/useRefi';
import { useLeadOn } from '@/hooks/navigation/useLeadOn';

import { simLegalNotice } from '../links';
import { useSimNavigation, useSimParams } from '../routes';
import { useSimForm } from '../simForm';

/** The offer that the person chose from all lenders' offers. */
export const SimProposalBankDetailsScreen = () => {
  const navigation = useSimNavigation();
  const goBack = useGoBack();
  const { setValue } = useSimForm();
  const { selectedPlan, simulationPayload } = useSimParams<'SimProposalBankDetailsScreen'>();
  const [isPartnerShown, showPartner] = useState(false);
  const details = selectedPlan?.proposalDetails;

  // The form gets exactly the offer that is shown here.
  useEffect(() => {
    if (!details || !simulationPayload) return;
    setValue('proposalDetails', details);
    setValue('simulationPayload', simulationPayload);
  }, [details, simulationPayload, setValue]);

  // If the person comes back here with the browser's back button, they may have sent the proposal already.
  const { data: loan } = useRefi();
  const isSent = loan?.partner === 'SIM' && !['NEGADO', 'CONCLUIDO'].includes(loan.status);
  useLeadOn(isSent, () => navigation.replace('SimPosPedido'));

  if (!isWholeQuotation(details) || !simulationPayload) {
    return (
      <ScreenMessage
        title="Não conseguimos abrir esta proposta"
        text="Volte e escolha a oferta de novo."
        action="Voltar"
        onPress={goBack}
      />
    );
  }

  return (
    <ServicesLayout
      headerTitle="Proposta de empréstimo"
      fixedButton
      buttonTitle="Escolher proposta"
      onPressFixedButton={() => navigation.navigate('SimPersonalInfo')}
    >
      <Box pb="16px" style={{ gap: 24 }}>
        <PickedOffer
          partner="SIM"
          details={details}
          onExplainPartner={() => showPartner(true)}
          onShowDetails={() => navigation.navigate('SimPickedQuotationDetailOnDepthScreen')}
        />
        <DisclaimerSimulationSim />
        <Typography type="caption" align="center">
          Ao escolher seguir com essa proposta, criaremos um login em seu nome no aplicativo do Empréstimo SIM, para
          posterior acesso.
        </Typography>
        <Typography type="caption" color="neutral_dark" align="center">
          {simLegalNotice}
        </Typography>
      </Box>
      <PartnerDrawer
        isVisible={isPartnerShown}
        handleCloseDrawer={() => showPartner(false)}
        partner="SIM"
        logo="EmprestimoSimInfo"
        logoHeight={60}
      >
        <Typography type="body2" align="center">
          Fundada em 2019, a Sim é uma fintech do Grupo Santander que trabalha de maneira ágil e transparente para
          oferecer crédito de maneira simples, responsável e segura com o fluxo 100% digital.
        </Typography>
      </PartnerDrawer>
    </ServicesLayout>
  );
};

const DisclaimerSimulationSim = () => (
  <Disclaimer color="INFO" text="A simulação escolhida passará por uma análise e os valores podem sofrer alterações." />
);
