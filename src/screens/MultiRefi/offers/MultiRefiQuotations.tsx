import { useEffect, useEffectEvent } from 'react';

import { TryAgain } from '@/components/feedback/TryAgain';
import { KeyboardFrame } from '@/components/layout/KeyboardFrame';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import {
  useRecalculateRefiSimulationById,
  useRefiPartnersEligible,
  useSimulationV3,
} from '@/hooks/loans/useSimulation';
import { useLeadOn } from '@/hooks/navigation/useLeadOn';

import { useMultiRefiForm } from '../form';
import { useMultiRefiNavigation, useMultiRefiParams, useShowSimulationFailure } from '../routes';
import { SimulationLoader } from '../SimulationLoader';
import { Offers } from './Offers';

/**
 * The offers of all lenders. If the person comes back to an old simulation, it is made again, because the offers may have
 * changed.
 */
export const MultiRefiQuotations = () => {
  const navigation = useMultiRefiNavigation();
  const { shouldUseCreatedSimulation } = useMultiRefiParams<'MultiRefiQuotations'>();
  const { getValues } = useMultiRefiForm();
  const { data: simulation, isLoading } = useSimulationV3();
  const isCurrent = Boolean(shouldUseCreatedSimulation && simulation?.simulationResponse);
  const { partners, isKnown, isFetching, fetchLenders } = useRefiPartnersEligible();
  const recalculation = useRecalculateRefiSimulationById();
  const showFailure = useShowSimulationFailure();

  const recalculate = (intendedCredit?: number) => {
    const simulationId = simulation?.simulationResponse?.simulationId ?? simulation?.id;
    if (!simulationId) return;
    recalculation.mutate(
      { simulationId, intendedCredit },
      {
        onSuccess: () => navigation.setParams({ shouldUseCreatedSimulation: true }),
        onError: (error) => showFailure(error, true),
      },
    );
  };

  const isReady = !isCurrent && !isLoading && isKnown;
  const hasNoStart = isReady && (!simulation || partners.length === 0);
  const isDue = isReady && !hasNoStart && recalculation.isIdle;
  const former = simulation?.simulationResponse?.loanAmount ?? simulation?.simulationPayload.intendedCredit;
  const begin = useEffectEvent(() => recalculate(getValues('intendedCredit') || former));
  useEffect(() => {
    if (isDue) begin();
  }, [isDue]);
  useLeadOn(hasNoStart, () => navigation.replace('MultiRefiValueProposition'));

  const isUnknown = !isCurrent && !isKnown && !isFetching;
  if (isUnknown) {
    return (
      <ServicesLayout headerTitle="Simular empréstimo" customIcon="Fechar">
        <TryAgain text="Não conseguimos buscar as ofertas de empréstimo." onPress={() => void fetchLenders()} />
      </ServicesLayout>
    );
  }
  return (
    <KeyboardFrame closesOnTap>
      {isCurrent && simulation && <Offers simulation={simulation} recalculate={recalculate} />}
      <SimulationLoader
        isVisible={recalculation.isPending || !isCurrent}
        success={recalculation.isSuccess}
        leadsOn
        onGoBack={isCurrent ? undefined : navigation.goBack}
      />
    </KeyboardFrame>
  );
};
