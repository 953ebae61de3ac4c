import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { FormProvider } from 'react-hook-form';

import { UseCaseSelection } from '@/components/onboarding/UseCaseSelection';
import { ValuePropositionPage } from '@/components/onboarding/ValuePropositionPage';
import { useOnboardingForm } from '@/components/signIn/onboardingForm';
import { createStack } from '@/design-system/createStack';

import { ONBOARDING_STEPS, type OnboardingStackParams } from './routes';
import { screen } from './screen';

const Stack = createStack<OnboardingStackParams>();

/** The code of the steps loads while the person reads. */
const Step = screen('PlaceholderScreen', () => import('@/screens/RefactoredOnboarding/PlaceholderScreen'));

/** The newer way into the app. All its steps write into one form, which lives as long as the stack. */
export const OnboardingStackNavigator = () => {
  const form = useOnboardingForm();
  useEffect(() => void Step.preload(), []);

  return (
    <FormProvider {...form}>
      <Stack.Navigator
        initialRouteName="ValueProposition"
        screenOptions={{ headerShown: false, contentStyle: { backgroundColor: 'white' } }}
      >
        <Stack.Screen name="ValueProposition" component={Welcome} />
        <Stack.Screen name="UseCaseSelector" component={UseCases} />
        {ONBOARDING_STEPS.map((name) => (
          <Stack.Screen key={name} name={name} component={Step} />
        ))}
      </Stack.Navigator>
    </FormProvider>
  );
};

const Welcome = () => {
  const navigation = useNavigation<NavigationProp<OnboardingStackParams>>();
  return <ValuePropositionPage askForName={() => navigation.navigate('NameAndEmail')} />;
};

const UseCases = () => <UseCaseSelection isInOnboardingStack />;
