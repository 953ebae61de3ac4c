import { useEffect, useEffectEvent, useState } from 'react';

import { isAnswerLost } from '@/api/sendOrFind';
import { AnimatedLoader } from '@/components/loaders/AnimatedLoader';

import { NOTHING_CHOSEN, useMultiInsuranceForm } from '../../form';
import { useMutationGetQuotationMultiInsurance } from '../../quotation';
import { useInsuranceNavigation } from '../../routes';

type QuotationLoaderProps = {
  /** What is being done, in turn. */
  steps: string[];
  onGoBack?: () => void;
};

/** Waits for the insurers that have been asked, and leads on to their plans. No question is left behind those. */
export const QuotationLoader = ({ steps, onGoBack }: QuotationLoaderProps) => {
  const navigation = useInsuranceNavigation();
  const { setValue } = useMultiInsuranceForm();
  const { isLoading, isSuccess, error } = useMutationGetQuotationMultiInsurance();
  const [isLate] = useState(!isLoading);

  const leadOn = () => {
    navigation.reset({
      index: 0,
      routes: [
        isSuccess
          ? { name: 'MultiInsuranceQuotationScreen' }
          : { name: 'MultiInsuranceError', params: { canAskAgain: isAnswerLost(error) } },
      ],
    });
    // A browser's way forward still has the steps that bought a former offer.
    setValue('context', NOTHING_CHOSEN);
  };

  // The answer was faster than the page.
  const leadOnAtOnce = useEffectEvent(leadOn);
  useEffect(() => {
    if (isLate) leadOnAtOnce();
  }, [isLate]);

  return (
    <AnimatedLoader
      isVisible={isLoading}
      success={isSuccess}
      error={!isSuccess}
      onGoBack={onGoBack}
      onRequestClose={leadOn}
      stepsString={steps}
    />
  );
};
