import { use, useState } from 'react';

import { isWholeQuotation } from '@/api/loans/quotation';
import { ScreenMessage } from '@/components/feedback/ScreenMessage';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { PartnerDrawer, PickedOffer } from '@/components/loans/PickedOffer';
import { Box, Link, Typography } from '@/design-system';
import { useGoBack } from '@/design-system/useGoBack';
import { openAddress } from '@/platform/openAddress';

import { answersOf, IsFromAllOffers, useBvForm } from '../bvForm';
import { bvLinks } from '../links';
import { useBvNavigation, useBvParams } from '../routes';
import { DisclaimerSimulationBvBank } from './DisclaimerSimulationBvBank';

/** The chosen offer and its lender. */
export const BvBankPickedQuotationDetailScreen = () => {
  const navigation = useBvNavigation();
  const goBack = useGoBack();
  const { getValues, setValue } = useBvForm();
  const { selectedPlan, simulationPayload } = useBvParams<'BvBankPickedQuotationDetailScreen'>();
  const isFromAllOffers = use(IsFromAllOffers);
  const [isPartnerShown, showPartner] = useState(false);

  // Without the person's CPF, nothing can be sent.
  if (!isWholeQuotation(selectedPlan) || (isFromAllOffers && !simulationPayload?.user.cpf)) {
    return (
      <ScreenMessage
        title="Não conseguimos abrir esta proposta"
        text="Volte e escolha a oferta de novo."
        action="Voltar"
        onPress={goBack}
      />
    );
  }

  const choose = () => {
    setValue('proposalDetails', selectedPlan);
    if (simulationPayload) {
      const { user, vehicle } = answersOf(simulationPayload);
      setValue('user', { ...getValues('user'), ...user });
      setValue('vehicle', vehicle);
    }
    navigation.navigate('BvBankProposalPersonalInformationScreen');
  };
  const action = isFromAllOffers ? 'Escolher proposta' : 'Enviar';

  return (
    <ServicesLayout
      headerTitle="Proposta de empréstimo"
      fixedButton={isFromAllOffers}
      buttonTitle={action}
      onPressFixedButton={choose}
    >
      <Box pb="16px" style={{ gap: 24 }}>
        <PickedOffer
          partner="BV"
          details={selectedPlan}
          loanAmount={isFromAllOffers ? selectedPlan.loanAmountReleased : undefined}
          onExplainPartner={() => showPartner(true)}
          onShowDetails={() =>
            navigation.navigate('BvBankPickedQuotationDetailOnDepthScreen', {
              proposalDetails: selectedPlan,
              callToActionLabel: action,
              callToActionFn: choose,
            })
          }
        />
        <DisclaimerSimulationBvBank />
      </Box>
      <BVPartnerInfoDrawer isOpen={isPartnerShown} setIsOpen={showPartner} />
    </ServicesLayout>
  );
};

type BVPartnerInfoDrawerProps = { isOpen: boolean; setIsOpen: (isOpen: boolean) => void };

const BVPartnerInfoDrawer = ({ isOpen, setIsOpen }: BVPartnerInfoDrawerProps) => (
  <PartnerDrawer
    isVisible={isOpen}
    handleCloseDrawer={() => setIsOpen(false)}
    partner="BV"
    logo="BvBank"
    logoHeight={40}
  >
    <Typography type="body2" weight={700} align="center">
      A solidez e a segurança que você espera de um banco
    </Typography>
    <Typography type="body2" align="center">
      +7 milhões de solicitações de empréstimos e +R$1 bi economizados por nossos clientes.
    </Typography>
    <Typography type="body2" align="center">
      O BV é formado pelo Grupo Votorantim, um dos maiores conglomerados industriais da América Latina, e pelo Banco do
      Brasil, com mais de 200 anos de experiência. Está com dúvidas ou precisa de ajuda?
    </Typography>
    <Link type="DARK" text="Converse com o Banco BV por aqui." onPress={() => void openAddress(bvLinks.support)} />
  </PartnerDrawer>
);
