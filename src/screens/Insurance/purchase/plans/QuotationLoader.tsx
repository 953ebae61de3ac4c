import { useEffect, useEffectEvent, useState } from 'react';

import { isAnswerLost } from '@/api/sendOrFind';
import { AnimatedLoader } from '@/components/loaders/AnimatedLoader';

import { NOTHING_CHOSEN, useMultiInsuranceForm } from '../../form';
import { useMutationGetQuotationMultiInsurance } from '../../quotation';
import { useInsuranceNavigation } from '../../routes';

type QuotationLoaderProps = {
  /** The texts for the work's steps, shown one after the other. */
  steps: string[];
  onGoBack?: () => void;
};

/** Waits for the insurers' answers, and then opens their plans. The questions are removed from the stack. */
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
    // A browser's forward button could still open the steps for a former offer.
    setValue('context', NOTHING_CHOSEN);
  };

  // The answer came before the page was drawn.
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
