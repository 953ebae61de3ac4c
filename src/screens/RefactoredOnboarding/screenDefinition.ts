import type { ComponentType, ReactNode } from 'react';

import type { ControlledFieldDescriptor } from '@/components/forms/controlledFields';
import type { OnboardingFormValues } from '@/components/signIn/onboardingForm';
import type { OnboardingStepName } from '@/navigation/routes';

/** A step of the sign-up as data. */
export type OnboardingScreenDefinition = {
  name: OnboardingStepName;
  title: string;
  description?: string;
  fields: ControlledFieldDescriptor[];
  /** Shown under the fields. */
  renderAfter?: () => ReactNode;
  onMountScreen?: () => void;
  /**
   * For fields without an error message, such as a checkbox or a choice. The button is disabled until this returns true.
   */
  canGoOn?: (values: OnboardingFormValues) => boolean;
  /** Does the step's work and opens the next one. It never fails. */
  onNextStep: (values: OnboardingFormValues) => Promise<void>;
  /** Draws the step instead of the template. */
  component?: ComponentType<StepProps>;
};

export type StepProps = Pick<
  OnboardingScreenDefinition,
  'title' | 'description' | 'fields' | 'canGoOn' | 'onNextStep'
> & {
  progress: ReactNode;
  children?: ReactNode;
};
