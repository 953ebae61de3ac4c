import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { sendEventAndBraze, sendEventFirebase } from '@/analytics/analytics';
import { PrimaryInput } from '@/components/forms/PrimaryInput';
import { OnboardingStep } from '@/components/onboarding/OnboardingStep';
import { Button } from '@/design-system';
import { tellName } from '@/hooks/signUp/tellName';
import { SIGN_UP_KEYS } from '@/platform/autofill/keys';
import { useRememberedState } from '@/platform/autofill/useRememberedState';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { saveUserName } from '@/store/user/actions';

/** Asks for the name. It stays in the store until the e-mail step saves both. */
export const NameSubscription = () => {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const texts = useAppSelector(({ onboarding }) => onboarding.setupMoment.name);
  const [name, setName] = useRememberedState(SIGN_UP_KEYS.name, '');
  const [isInvalid, setInvalid] = useState(false);

  useEffect(() => {
    sendEventAndBraze('VISUALIZOU_A_TELA_DE_NOME');
    sendEventFirebase('app_onboarding_screenView', { screen: 'name' });
  }, []);

  const next = () => {
    const given = name.trim();
    if (!given) return setInvalid(true);
    dispatch(saveUserName(given));
    tellName(given);
    navigation.navigate('EmailSubscription');
  };

  return (
    <OnboardingStep
      step={3}
      total={7}
      title={texts.title}
      subtitle={texts.subtitle}
      footer={<Button contained text="Próximo" onPress={next} />}
    >
      <PrimaryInput
        label="Nome"
        placeholder="Digite seu nome"
        autoComplete="name"
        value={name}
        onChangeText={setName}
        onFocus={() => setInvalid(false)}
        onSubmitEditing={next}
        error={isInvalid}
        errorMsg="Nome inválido"
      />
    </OnboardingStep>
  );
};
