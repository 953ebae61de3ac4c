import { useEffect, useEffectEvent, useState } from 'react';

import { multiRefiEvents } from '@/analytics/funnels/multiRefi';
import { InlineError } from '@/components/feedback/InlineError';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { TarvioEmprestimosLanding } from '@/components/loans/TarvioEmprestimosLanding';
import { Box } from '@/design-system';
import { lendersOf, useRefiPartnersEligible } from '@/hooks/loans/useSimulation';

import { useFirstQuestion, useMultiRefiNavigation } from '../routes';
import { DrawerNotEligible } from './DrawerNotEligible';

/** What the loan is, and the way to its questions: for a vehicle that some lender takes. */
export const MultiRefiValueProposition = () => {
  const navigation = useMultiRefiNavigation();
  const firstQuestion = useFirstQuestion();
  const { partners, isKnown, isFetching, fetchLenders } = useRefiPartnersEligible();
  const [hasPressed, setPressed] = useState(false);
  const [isDrawerOpen, setDrawerOpen] = useState(false);

  const tellView = useEffectEvent(() => multiRefiEvents.visualizouPropostaDeValorTarvioEmprestimo(partners));
  useEffect(() => tellView(), []);

  const simulate = async () => {
    setPressed(true);
    const eligibility = await fetchLenders();
    if (!eligibility?.partners || !navigation.isFocused()) return;
    if (lendersOf(eligibility).length > 0) navigation.navigate(firstQuestion);
    else setDrawerOpen(true);
  };

  const hasFailed = hasPressed && !isKnown && !isFetching;
  return (
    <ServicesLayout
      disableSubpageHeader
      insetTop="0px"
      containerProps={{ px: '0px' }}
      fixedButton
      buttonTitle="Simular empréstimo"
      onPressFixedButton={() => void simulate()}
      isLoading={!isKnown && isFetching}
      fixedBottomExtraComponent={
        hasFailed && (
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
