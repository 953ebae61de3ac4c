import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { logEvent, sendEvent, sendEventFirebase } from '@/analytics/analytics';
import { PrimaryInput } from '@/components/forms/PrimaryInput';
import { OnboardingStep } from '@/components/onboarding/OnboardingStep';
import { AcceptableTerms } from '@/components/terms/AcceptableTerms';
import { getTestABConfig } from '@/config/testAB';
import { Box, Button } from '@/design-system';
import { saveNewUser } from '@/hooks/signUp/saveNewUser';
import { SIGN_UP_KEYS } from '@/platform/autofill/keys';
import { useRememberedState } from '@/platform/autofill/useRememberedState';
import { askForTracking } from '@/startup/askForTracking';
import { useAppSelector } from '@/store/hooks';
import { isValidEmail } from '@/utils/validation';

export const EmailSubscription = () => {
  const navigation = useNavigation();
  const texts = useAppSelector(({ onboarding }) => onboarding.setupMoment.email);
  const selectedUseCase = useAppSelector(({ onboarding }) => onboarding.selectedUseCase);
  const name = useAppSelector(({ user }) => user.name);
  const [email, setEmail] = useRememberedState(SIGN_UP_KEYS.email, '');
  const [isTouched, setTouched] = useState(false);
  const [hasAccepted, setAccepted] = useRememberedState(SIGN_UP_KEYS.hasAcceptedTerms, false);

  useEffect(() => {
    sendEvent('VISUALIZOU_A_TELA_DE_EMAIL');
    sendEventFirebase('app_onboarding_screenView', { screen: 'email' });
  }, []);

  const next = () => {
    setTouched(true);
    if (!isValidEmail(email)) return;
    void save(name, email);
    sendEventFirebase('app_event_signup');
    logEvent('COMPLETOU_SIGNUP');
    if (!getTestABConfig().onboardingLite) return navigation.navigate('UseCaseSelector');
    navigation.navigate('StateSelector', {
      finishSetup: true,
      ...(selectedUseCase === 'CNH' && { prevRoute: 'Onboarding' }),
    });
  };

  return (
    <OnboardingStep
      step={4}
      total={7}
      title={texts.title}
      subtitle={texts.subtitle}
      onBack={navigation.goBack}
      footer={<Button contained text="Próximo" onPress={next} disabled={!email || !hasAccepted} />}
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
        error={isTouched && !isValidEmail(email)}
        errorMsg="Email inválido"
      />
      <Box mt="24px">
        <AcceptableTerms isAccepted={hasAccepted} onToggleAccept={() => setAccepted(!hasAccepted)} />
      </Box>
    </OnboardingStep>
  );
};

/** Continues while the next step is open. An iPhone asks about tracking only after the account has been saved. */
const save = async (name: string, email: string) => {
  if (await saveNewUser({ name, email })) await askForTracking();
};
