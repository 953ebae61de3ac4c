import type { ComponentType, ReactNode } from 'react';

import type { ControlledFieldDescriptor } from '@/components/forms/controlledFields';
import type { OnboardingFormValues } from '@/components/signIn/onboardingForm';
import type { OnboardingStepName } from '@/navigation/routes';

/** A step of the sign-up, written as data. */
export type OnboardingScreenDefinition = {
  name: OnboardingStepName;
  title: string;
  description?: string;
  fields: ControlledFieldDescriptor[];
  /** Under the fields. */
  renderAfter?: () => ReactNode;
  onMountScreen?: () => void;
  /** Whether what has no words for an error, a box to tick or a choice, is done. The way on is closed until then. */
  canGoOn?: (values: OnboardingFormValues) => boolean;
  /** Does the step's work and leads on. Never fails. */
  onNextStep: (values: OnboardingFormValues) => Promise<void>;
  /** Draws the step in place of the template. */
  component?: ComponentType<StepProps>;
};

export type StepProps = Pick<
  OnboardingScreenDefinition,
  'title' | 'description' | 'fields' | 'canGoOn' | 'onNextStep'
> & {
  progress: ReactNode;
  children?: ReactNode;
};
