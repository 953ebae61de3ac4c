import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { failureText } from '@/components/feedback/failureText';
import { InlineError } from '@/components/feedback/InlineError';
import { PrimaryInput } from '@/components/forms/PrimaryInput';
import { AcceptableTerms } from '@/components/onboarding/AcceptableTerms';
import { OnboardingStep } from '@/components/onboarding/OnboardingStep';
import { Button } from '@/design-system';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { saveUser } from '@/store/user/actions';
import { isValidEmail } from '@/utils/validation';

export const EmailSubscription = () => {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const texts = useAppSelector(({ onboarding }) => onboarding.setupMoment.email);
  const name = useAppSelector(({ user }) => user.name);
  const [email, setEmail] = useState('');
  const [isTouched, setTouched] = useState(false);
  const [hasAccepted, setAccepted] = useState(false);
  const [isSaving, setSaving] = useState(false);
  const [failure, setFailure] = useState('');

  const next = async () => {
    setTouched(true);
    if (!isValidEmail(email)) return;
    setSaving(true);
    setFailure('');
    const record = { name, email, completedOnboarding: true, firstLogin: true, acceptTerms: true };
    try {
      await dispatch(saveUser(record, { useCase: 'EMAIL_SAVE_USER' }));
      navigation.navigate('LicensePlate', { finishSetup: true, isOnboarding: true });
    } catch (error) {
      setFailure(failureText(error));
    } finally {
      setSaving(false);
    }
  };

  return (
    <OnboardingStep
      step={4}
      total={7}
      title={texts.title}
      subtitle={texts.subtitle}
      onBack={navigation.goBack}
      footer={
        <>
          {failure ? <InlineError text={failure} /> : null}
          <Button
            contained
            text="Próximo"
            onPress={next}
            disabled={!email || !hasAccepted || isSaving}
            isLoading={isSaving}
          />
        </>
      }
    >
      <PrimaryInput
        label="E-mail"
        placeholder="Digite seu e-mail"
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
        value={email}
        onChangeText={(text) => setEmail(text.trim())}
        onBlur={() => setTouched(true)}
        error={isTouched && email !== '' && !isValidEmail(email)}
        errorMsg="Email inválido"
      />
      <AcceptableTerms accepted={hasAccepted} onChange={setAccepted} />
    </OnboardingStep>
  );
};
