import { useNavigation } from '@react-navigation/native';
import { FormProvider } from 'react-hook-form';

import { logEvent } from '@/analytics/analytics';
import type { ControlledFieldDescriptor } from '@/components/forms/controlledFields';
import { type OnboardingFormValues, useOnboardingForm } from '@/components/signIn/onboardingForm';
import { phoneField, plateField } from '@/components/signIn/phoneAndPlateFields';
import { RequestSmsWithForm } from '@/components/signIn/RequestSmsWithForm';
import { ProgressBar } from '@/design-system';
import { useParams } from '@/hooks/navigation/useParams';
import { useStartWithPlate } from '@/hooks/signIn/useStartWithPlate';
import { useWelcomeBack } from '@/hooks/signIn/useWelcomeBack';
import { getSignUpStage } from '@/hooks/signUp/getSignUpStage';

/** The sign-in for people who first chose a topic. They give their vehicle's plate together with the phone number. */
export const LoginPhoneAndPlate = () => {
  const navigation = useNavigation();
  const params = useParams<'LoginPhoneAndPlate'>();
  const startWithPlate = useStartWithPlate();
  const welcomeBack = useWelcomeBack();
  const form = useOnboardingForm();

  const goOn = async ({ vehicle }: OnboardingFormValues) => {
    // The person doesn't wait for the vehicle here.
    startWithPlate(vehicle.licensePlate).catch(() => undefined);
    const handOver = { shouldShowConfirmation: vehicle.licensePlate !== '', useCase: params.useCase ?? '' };
    if (getSignUpStage() === 'named') welcomeBack(handOver);
    else navigation.navigate('NameAndEmailSubscription', handOver);
  };

  return (
    <FormProvider {...form}>
      <RequestSmsWithForm
        title="Informe a placa e o número de celular"
        description="Os campos com * são obrigatórios"
        progress={<ProgressBar initialStep={1} step={2} totalSteps={4} />}
        fields={FIELDS}
        needsWholePhone
        onRequest={() => logEvent('INICIOU_SIGNUP')}
        onNextStep={goOn}
      />
    </FormProvider>
  );
};

const FIELDS: ControlledFieldDescriptor[] = [plateField, { ...phoneField, placeholder: '(XX) XXXXX-XXXX' }];
