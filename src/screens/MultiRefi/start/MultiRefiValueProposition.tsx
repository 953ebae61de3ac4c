import { useEffect, useEffectEvent, useState } from 'react';

import { multiRefiEvents } from '@/analytics/funnels/multiRefi';
import { lendersOf } from '@/api/loans/refi';
import { InlineError } from '@/components/feedback/InlineError';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { TarvioEmprestimosLanding } from '@/components/loans/TarvioEmprestimosLanding';
import { Box } from '@/design-system';
import { useRefi } from '@/hooks/loans/useRefi';
import { useRefiPartnersEligible } from '@/hooks/loans/useSimulation';

import { useFirstQuestion, useMultiRefiNavigation } from '../routes';
import { DrawerNotEligible } from './DrawerNotEligible';

/** Explains the loan, and starts its questions if a lender accepts the vehicle. */
export const MultiRefiValueProposition = () => {
  const navigation = useMultiRefiNavigation();
  const firstQuestion = useFirstQuestion();
  const { partners, isKnown, isFetching, fetchLenders } = useRefiPartnersEligible();
  const loan = useRefi();
  const [hasPressed, setPressed] = useState(false);
  const [isDrawerOpen, setDrawerOpen] = useState(false);

  const tellView = useEffectEvent(() => multiRefiEvents.visualizouPropostaDeValorTarvioEmprestimo(partners));
  useEffect(() => tellView(), []);

  const simulate = async () => {
    setPressed(true);
    const eligibility = await fetchLenders();
    if (!eligibility?.partners || !navigation.isFocused()) return;
    if (lendersOf(eligibility).length > 0) navigation.navigate(firstQuestion);
    else if (loan.isError) void loan.refetch();
    else setDrawerOpen(true);
  };

  // If no lender accepts the vehicle, the reason may be the vehicle itself, or a loan that the person already has.
  const isUnknown = !isKnown || (partners.length === 0 && (loan.isLoading || loan.isError));
  const isAsking = isFetching || loan.isFetching;
  return (
    <ServicesLayout
      disableSubpageHeader
      insetTop="0px"
      containerProps={{ px: '0px' }}
      fixedButton
      buttonTitle="Simular empréstimo"
      onPressFixedButton={() => void simulate()}
      isLoading={isUnknown && isAsking}
      fixedBottomExtraComponent={
        hasPressed &&
        isUnknown &&
        !isAsking && (
          <Box px="24px" pt="16px">
            <InlineError text="Não conseguimos consultar as ofertas para o seu veículo. Tente de novo." />
          </Box>
        )
      }
    >
      <TarvioEmprestimosLanding />
      <DrawerNotEligible isVisible={isDrawerOpen} handleCloseDrawer={() => setDrawerOpen(false)} />
    </ServicesLayout>
  );
};
