import { useEffect, useRef, useState } from 'react';

import { AnimatedLoader } from '@/components/loaders/AnimatedLoader';
import { useCheckout } from '@/hooks/checkout/useCheckout';

import { useCheckoutFlow } from './flows';

type Ending = 'success' | 'error';

/** What covers the checkout while an order is made, and on until the order's page has taken its place. Each call ends when the person sees what it asked for. */
export const useCheckoutLoader = () => {
  const { loaderTexts } = useCheckoutFlow();
  const [method] = useCheckout().selectedPaymentMethods;
  const [state, setState] = useState<'shown' | Ending>();
  const tell = useRef<() => void>(undefined);
  const isGone = useRef(false);

  const change = (next: typeof state) =>
    new Promise<void>((resolve) => {
      // Nobody will see it any more, but the payment goes on.
      if (isGone.current) return resolve();
      tell.current = resolve;
      return setState(next);
    });

  useEffect(() => {
    if (state === 'shown') tell.current?.();
  }, [state]);
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
      tell.current?.();
    };
  }, []);

  return {
    show: () => change('shown'),
    /** Shows how it went. */
    end: (ending: Ending) => change(ending),
    loader: (
      <AnimatedLoader
        leadsOn
        isVisible={state === 'shown'}
        success={state === 'success'}
        error={state === 'error'}
        onRequestClose={() => tell.current?.()}
        // Nobody is told how they could pay while their card is being charged.
        stepsString={loaderTexts.filter((text) => method !== 'CREDIT_CARD' || !text.startsWith('Pague'))}
      />
    ),
  };
};
