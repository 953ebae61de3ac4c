import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { FormProvider, useForm } from 'react-hook-form';

import type { ControlledFieldDescriptor } from '@/components/forms/controlledFields';
import { RenderControlledFieldList } from '@/components/forms/RenderControlledFieldList';
import { OnboardingStep } from '@/components/onboarding/OnboardingStep';
import { AcceptableTerms } from '@/components/terms/AcceptableTerms';
import { Button, ProgressBar } from '@/design-system';
import { useOpenHome } from '@/hooks/home/useOpenHome';
import { useParams } from '@/hooks/navigation/useParams';
import { saveNewUser } from '@/hooks/signUp/saveNewUser';

/** The last step for somebody who signed in with their plate. Home opens at once: what they typed is saved meanwhile. */
export const NameAndEmailInsert = () => {
  const navigation = useNavigation();
  const params = useParams<'NameAndEmailSubscription'>();
  const openHome = useOpenHome();
  const form = useForm({ reValidateMode: 'onSubmit', defaultValues: { name: '', email: '' } });
  const [hasAccepted, setAccepted] = useState(false);

  const next = form.handleSubmit(({ name, email }) => {
    void saveNewUser({ name, email, isLastStep: true });
    openHome({ shouldShowConfirmation: params.shouldShowConfirmation, useCase: params.useCase });
  });

  return (
    <FormProvider {...form}>
      <OnboardingStep
        progress={<ProgressBar initialStep={2} step={3} totalSteps={4} />}
        title="Informe seu nome e e-mail"
        onBack={navigation.canGoBack() ? navigation.goBack : undefined}
        footer={<Button contained text="Próximo" onPress={() => void next()} disabled={!hasAccepted} />}
      >
        <RenderControlledFieldList items={FIELDS} y="24px" mb="24px" />
        <AcceptableTerms isAccepted={hasAccepted} onToggleAccept={() => setAccepted(!hasAccepted)} />
      </OnboardingStep>
    </FormProvider>
  );
};

const FIELDS: ControlledFieldDescriptor[] = [
  {
    _type: 'input',
    name: 'name',
    label: 'Nome',
    required: true,
    autoComplete: 'name',
    shouldNotValidateWhileTyping: true,
  },
  {
    _type: 'input',
    name: 'email',
    label: 'E-mail',
    type: 'email',
    required: true,
    validateMessage: 'E-mail inválido',
    autoComplete: 'email',
    autoCapitalize: 'none',
    shouldNotValidateWhileTyping: true,
  },
];
