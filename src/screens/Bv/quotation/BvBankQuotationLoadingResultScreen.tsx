/*
 * Keeps a loader on screen while the simulation runs, then replaces the whole stack with the list
 * of offers, so going back doesn't return here. An answer that is present at the first render
 * opens the list from an effect; a later one opens it when the loader asks to close.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { failureText } from '@/components/feedback/failureText';
import { TryAgain } from '@/components/feedback/TryAgain';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { AnimatedLoader } from '@/components/loaders/AnimatedLoader';

import { useBvNavigation } from '../routes';
import { useBvSimulation } from './useBvSimulation';

/** Asks BV for its offers and opens them. A failure doesn't mean that BV refuses, so the person can try again. */
export const BvBankQuotationLoadingResultScreen = () => {
  const navigation = useBvNavigation();
  const { isFetching, isSuccess, isError, error, refetch } = useBvSimulation();
  // Frozen at the first render, since `useState` reads its initial value once. An answer that
  // comes later leaves this false, so the effect doesn't cut the loader short.
  const [isKnownAlready] = useState(isSuccess);

  const showOffers = () => navigation.reset({ index: 0, routes: [{ name: 'BvBankQuotationResultListScreen' }] });
  // An effect event uses the current `navigation` without making it a dependency of the effect.
  const showAtOnce = useEffectEvent(showOffers);
  useEffect(() => {
    if (isKnownAlready) showAtOnce();
  }, [isKnownAlready]);

  return (
    <ServicesLayout headerTitle="Simulação BV">
      {isError && !isFetching && <TryAgain text={failureText(error)} onPress={() => void refetch()} />}
      <AnimatedLoader
        isVisible={isFetching}
        success={isSuccess}
        error={isError}
        leadsOn
        onGoBack={navigation.goBack}
        stepsString={STAGES}
        onRequestClose={() => {
          // The loader may also close after a failure; then this screen stays, with its retry.
          if (isSuccess) showOffers();
        }}
      />
    </ServicesLayout>
  );
};

const STAGES = [
  'Analisando suas informações',
  'Enviando informações para a BV',
  'Calculando as condições ideais para você',
  'Escolhendo as melhores propostas',
];
