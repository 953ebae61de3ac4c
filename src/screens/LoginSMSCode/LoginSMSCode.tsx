import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { failureText } from '@/components/feedback/failureText';
import { InlineError } from '@/components/feedback/InlineError';
import { MessageDialog } from '@/components/feedback/MessageDialog';
import { CodeInput } from '@/components/forms/CodeInput';
import { OnboardingStep } from '@/components/onboarding/OnboardingStep';
import { Button } from '@/design-system';
import { useCountdown } from '@/hooks/user/useCountdown';
import { httpStatus } from '@/platform/http';
import { generateSMSCode, verifySMSCode } from '@/store/auth/auth';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { fetchUser } from '@/store/user/actions';
import { formatPhone } from '@/utils/phone';

const CODE_LENGTH = 4;

export const LoginSMSCode = () => {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const phone = useAppSelector(({ auth }) => auth.phone);
  const wait = useCountdown(30);
  const [code, setCode] = useState('');
  const [isRefused, setRefused] = useState(false);
  const [failure, setFailure] = useState('');

  const verify = async (typed: string) => {
    try {
      const { completedOnboarding } = await dispatch(verifySMSCode(typed, phone));
      void dispatch(fetchUser({ useCase: 'ONBOARDING_V2' })).catch(() => undefined);
      if (!completedOnboarding) return navigation.navigate('NameSubscription');
      navigation.reset({
        index: 0,
        routes: [{ name: 'TabOutlet', params: { screen: 'Home', params: { cameFromOnboard: false } } }],
      });
    } catch (error) {
      const status = httpStatus(error);
      if (status && status < 500) setRefused(true);
      else setFailure(failureText(error));
    }
  };

  const type = (typed: string) => {
    setCode(typed);
    setFailure('');
    if (typed.length === CODE_LENGTH && typed !== code) void verify(typed);
  };

  const resend = async () => {
    setFailure('');
    try {
      await dispatch(generateSMSCode(phone, { useCase: 'ONBOARDING_V2' }));
      wait.restart();
    } catch (error) {
      setFailure(failureText(error));
    }
  };

  return (
    <OnboardingStep
      step={2}
      total={7}
      title="Digite o código que enviamos para você"
      subtitle={`Código enviado para: ${formatPhone(phone)}`}
      onBack={navigation.goBack}
      footer={
        <>
          {failure ? <InlineError text={failure} /> : null}
          {failure && code.length === CODE_LENGTH ? (
            <Button contained text="Tentar de novo" onPress={() => void verify(code)} mb="8px" />
          ) : null}
          <Button
            text={wait.left > 0 ? `Aguarde ${wait.left}s` : 'Reenviar código\n via SMS ou WhatsApp'}
            disabled={wait.left > 0}
            onPress={resend}
          />
        </>
      }
    >
      <CodeInput label="Código de 4 dígitos" value={code} onChange={type} />
      <MessageDialog
        visible={isRefused}
        title="Ops! Código inválido!"
        text="O código inserido não foi digitado corretamente. Por favor, tente mais uma vez."
        action="Valeu, Tarvio!"
        onClose={() => setRefused(false)}
      />
    </OnboardingStep>
  );
};
