import { useEffect, useState } from 'react';

import { sendEvent } from '@/analytics/analytics';
import type { LoanOffer } from '@/api/loans/simulation';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { CondicoesDeProposta } from '@/components/loans/CondicoesDeProposta';
import { CreditasCorrespondenteBancario, DisclaimerCreditasSimulation } from '@/components/loans/creditasNotices';
import { InterestRateComparison } from '@/components/loans/InterestRateComparison';
import { EmXVezesETaxaDeJuros, LoanTotals, PartnerRowDetail } from '@/components/loans/loanFigures';
import { rateInPercent } from '@/components/loans/OfferCard';
import { Box, Separator } from '@/design-system';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';

import { useMultiRefiForm } from '../form';
import { useMultiRefiNavigation } from '../routes';
import { CreditasPartnerInfoDrawer } from './CreditasPartnerInfoDrawer';
import { OfPickedOffer } from './OfPickedOffer';
import { isAskedForWork } from './proposal';

export const CreditasLoanPickedSimulation = () => <OfPickedOffer Content={PickedSimulation} />;

/** The offer that the person chose from all lenders' offers, with its conditions. */
const PickedSimulation = ({ offer }: { offer: LoanOffer }) => {
  const navigation = useMultiRefiNavigation();
  const { getValues } = useMultiRefiForm();
  const [isPartnerShown, showPartner] = useState(false);
  const isCompared = ['CALCULADORA', 'BOTH'].includes(useTestABConfig().credit_comparison_screen ?? '');
  const monthlyInterestRate = rateInPercent('CREDITAS', offer);
  const { loanTerm, installmentAmount, loanAmount } = offer;
  useEffect(
    () => sendEvent('VISUALIZOU_TELA_COM_AS_CONDICOES_DA_SIMULACAO_DE_EMPRESTIMO', { PARCEIRO: 'Creditas' }),
    [],
  );

  const goOn = () => {
    const next = isAskedForWork(getValues('user'))
      ? 'CreditasLoanSeccondFormPersonalDetails'
      : 'CreditasLoanResultScreenCopy';
    navigation.navigate(next, { pickedSimulation: offer });
  };

  return (
    <ServicesLayout
      headerTitle="Proposta de empréstimo"
      fixedButton
      buttonTitle="Escolher proposta"
      onPressFixedButton={goOn}
    >
      <Box pb="24px" style={{ gap: 24 }}>
        <Box style={{ gap: 8 }}>
          <PartnerRowDetail icon="CreditasLogoFilled" text="Creditas" onClick={() => showPartner(true)} />
          <Separator />
          <EmXVezesETaxaDeJuros {...{ loanTerm, installmentAmount, monthlyInterestRate }} />
        </Box>
        <LoanTotals {...{ loanAmount, loanTerm, installmentAmount }} />
        <Separator />
        {isCompared && <InterestRateComparison tela="Calculadora" vehicleGuaranteePercentage={monthlyInterestRate} />}
        <CondicoesDeProposta />
        <DisclaimerCreditasSimulation />
      </Box>
      <Box bg="#F5F5F6" mx="-24px" px="24px" py="16px">
        <CreditasCorrespondenteBancario />
      </Box>
      <CreditasPartnerInfoDrawer isOpen={isPartnerShown} setIsOpen={showPartner} />
    </ServicesLayout>
  );
};
