/*
 * Draws a step from its definition and the surrounding form. The button opens through canGoOn,
 * while the fields' own rules are checked when it is pressed.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useFormContext, useWatch } from 'react-hook-form';
import { Keyboard } from 'react-native';

import { RenderControlledFieldList } from '@/components/forms/RenderControlledFieldList';
import { OnboardingStep } from '@/components/onboarding/OnboardingStep';
import type { OnboardingFormValues } from '@/components/signIn/onboardingForm';
import { Button } from '@/design-system';

import type { StepProps } from './screenDefinition';

/** A step with only its fields and a button. */
export const OnboardingFormTemplate = ({ canGoOn = always, ...step }: StepProps) => {
  const { title, description, progress, fields, children, onNextStep } = step;
  const navigation = useNavigation();
  const { handleSubmit } = useFormContext<OnboardingFormValues>();
  // canGoOn runs on the watched form values, and its boolean is what arrives here.
  const isOpen = useWatch({ compute: canGoOn });
  const [isBusy, setBusy] = useState(false);

  // handleSubmit calls this only with valid values. The button stays busy until onNextStep has
  // ended, which prevents a second press. Resetting it relies on the rule that onNextStep never
  // fails.
  const next = handleSubmit(async (values) => {
    Keyboard.dismiss();
    setBusy(true);
    await onNextStep(values);
    setBusy(false);
  });

  return (
    <OnboardingStep
      progress={progress}
      title={title}
      subtitle={description}
      onBack={navigation.goBack}
      footer={
        <Button contained text="Próximo" onPress={() => void next()} disabled={isBusy || !isOpen} isLoading={isBusy} />
      }
    >
      <RenderControlledFieldList items={fields} y="16px" />
      {children}
    </OnboardingStep>
  );
};

const always = () => true;
