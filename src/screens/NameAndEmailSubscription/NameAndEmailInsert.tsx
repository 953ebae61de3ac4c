import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { FormProvider, useForm } from 'react-hook-form';

import { InlineError } from '@/components/feedback/InlineError';
import type { ControlledFieldDescriptor } from '@/components/forms/controlledFields';
import { RenderControlledFieldList } from '@/components/forms/RenderControlledFieldList';
import { OnboardingStep } from '@/components/onboarding/OnboardingStep';
import { AcceptableTerms } from '@/components/terms/AcceptableTerms';
import { Button, ProgressBar } from '@/design-system';
import { useOpenHome } from '@/hooks/home/useOpenHome';
import { useParams } from '@/hooks/navigation/useParams';
import { saveNewUser } from '@/hooks/signUp/saveNewUser';
import { refusedUser } from '@/hooks/signUp/unsavedUser';
import { SIGN_UP_KEYS } from '@/platform/autofill/keys';
import { useRememberedState } from '@/platform/autofill/useRememberedState';
import { usePersonState } from '@/platform/personState';

/**
 * The last step if the person signed in with their plate. Home opens at once, and the data are saved meanwhile. If the
 * services refuse the data, from this step or another one, this screen opens again and stays until they are accepted.
 */
export const NameAndEmailInsert = () => {
  const navigation = useNavigation();
  const params = useParams<'NameAndEmailSubscription'>();
  const openHome = useOpenHome();
  const refused = usePersonState(refusedUser);
  const [former] = useState(refused);
  const form = useForm({
    reValidateMode: 'onSubmit',
    defaultValues: { name: former?.name ?? '', email: former?.email ?? '' },
  });
  const [hasAccepted, setAccepted] = useRememberedState(SIGN_UP_KEYS.hasAcceptedTerms, former !== undefined);
  const [isSaving, setSaving] = useState(false);

  const next = form.handleSubmit(async ({ name, email }) => {
    const saving = saveNewUser({ name, email, isLastStep: !former || former.withoutCnh });
    if (former) {
      setSaving(true);
      await saving;
      setSaving(false);
      if (refusedUser.get()) return;
      if (navigation.canGoBack()) return navigation.goBack();
    }
    openHome({ shouldShowConfirmation: params.shouldShowConfirmation, useCase: params.useCase });
  });

  return (
    <FormProvider {...form}>
      <OnboardingStep
        progress={<ProgressBar initialStep={2} step={3} totalSteps={4} />}
        title="Informe seu nome e e-mail"
        onBack={navigation.canGoBack() ? navigation.goBack : undefined}
        footer={
          <>
            {refused && <InlineError text={REFUSED} />}
            <Button
              contained
              text="Próximo"
              onPress={() => void next()}
              disabled={!hasAccepted || isSaving}
              isLoading={isSaving}
            />
          </>
        }
      >
        <RenderControlledFieldList items={FIELDS} y="24px" mb="24px" />
        <AcceptableTerms isAccepted={hasAccepted} onToggleAccept={() => setAccepted(!hasAccepted)} />
      </OnboardingStep>
    </FormProvider>
  );
};

const REFUSED = 'Não conseguimos salvar seu nome e e-mail. Confira se estão certos e tente de novo.';

const FIELDS: ControlledFieldDescriptor[] = [
  {
    _type: 'input',
    name: 'name',
    label: 'Nome',
    required: true,
    autoComplete: 'name',
    MMKVKey: SIGN_UP_KEYS.name,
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
    MMKVKey: SIGN_UP_KEYS.email,
    autoCapitalize: 'none',
  },
];
