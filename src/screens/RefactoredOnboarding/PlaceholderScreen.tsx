/*
 * Finds the route's definition, hands it to the step's own component or the template, and derives
 * the progress from its place in the list.
 */
import { useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { ProgressBar } from '@/design-system';

import { OnboardingFormTemplate } from './OnboardingFormTemplate';
import { useVehicleOnboarding } from './useVehicleOnboarding';

/** Draws the step that has the same name as the route. */
export const PlaceholderScreen = () => {
  const { name } = useRoute();
  const definitions = useVehicleOnboarding();
  const index = definitions.findIndex((definition) => definition.name === name);
  // The route's name must be among the definitions, or this destructuring throws.
  const { component: Step = OnboardingFormTemplate, renderAfter, onMountScreen, ...step } = definitions[index]!;
  // With four definitions each is worth 25, so the second step's bar runs from 25 to 50.
  const percent = 100 / definitions.length;

  const tellOpened = useEffectEvent(() => onMountScreen?.());
  useEffect(() => tellOpened(), []);

  return (
    <Step
      {...step}
      progress={<ProgressBar initialStep={index * percent} step={(index + 1) * percent} totalSteps={100} />}
    >
      {renderAfter?.()}
    </Step>
  );
};
