import { use, useRef } from 'react';

import { lendersOf } from '@/api/loans/refi';
import { FormMemory } from '@/components/forms/FormMemory';
import { useMultiRefiSimulationMutation, useRefiPartnersEligible } from '@/hooks/loans/useSimulation';
import type { Filled } from '@/utils/filled';

import { type MultiRefiFormValues, useMultiRefiForm } from '../form';
import { useFirstQuestion, useMultiRefiNavigation, useShowOnly, useShowSimulationFailure } from '../routes';
import { SimulationLoader } from '../SimulationLoader';

/** Ends the questions. It asks all lenders that accept the vehicle, and opens their offers. */
export const useSimulate = () => {
  const navigation = useMultiRefiNavigation();
  const firstQuestion = useFirstQuestion();
  const showFailure = useShowSimulationFailure();
  const showOnly = useShowOnly();
  const { getValues } = useMultiRefiForm();
  const { isFinished } = use(FormMemory);
  const { fetchLenders } = useRefiPartnersEligible();
  const { mutateAsync, reset, error, isPending, isSuccess, isError } = useMultiRefiSimulationMutation();
  const stopWaiting = useRef(() => {});

  const simulate = async () => {
    const answers = getValues();
    // The vehicle was changed in another window.
    const isAboutVehicle = answers.vehicle.version && answers.vehicle.owner;
    if (!isFinished() || !isAboutVehicle) return navigation.navigate(firstQuestion, undefined, { pop: true });
    const eligibility = await fetchLenders();
    if (!eligibility?.partners) return showFailure(undefined);
    const partner = lendersOf(eligibility);
    if (partner.length === 0) return navigation.navigate('MultiRefiRejectForAllPartners');
    // The button stays busy until then, so that a second press sends nothing. The loader shows the result.
    const answer = mutateAsync({ ...(answers as Filled<MultiRefiFormValues>), partner }).catch(() => undefined);
    await Promise.race([answer, new Promise<void>((stop) => (stopWaiting.current = stop))]);
  };

  /**
   * Goes back to the last question. If the offers still arrive, no screen opens: the person finds them when they come
   * back.
   */
  const giveUp = () => {
    reset();
    stopWaiting.current();
  };

  const leadOn = () => {
    if (isError) showFailure(error);
    else if (isSuccess) showOnly({ name: 'MultiRefiQuotations', params: { shouldUseCreatedSimulation: true } });
  };

  return {
    simulate,
    loader: (
      <SimulationLoader
        isVisible={isPending}
        success={isSuccess}
        error={isError}
        leadsOn
        onGoBack={giveUp}
        onRequestClose={leadOn}
      />
    ),
  };
};
