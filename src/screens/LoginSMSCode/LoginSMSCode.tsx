import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { sendEvent, sendEventFirebase } from '@/analytics/analytics';
import { OnboardingStep } from '@/components/onboarding/OnboardingStep';
import { CodeField } from '@/components/signIn/CodeField';
import { CodeFooter } from '@/components/signIn/CodeFooter';
import { Typography } from '@/design-system';
import { signInWithCode } from '@/hooks/signIn/signInWithCode';
import { useCodeEntry } from '@/hooks/signIn/useCodeEntry';
import { useLeaveSignIn } from '@/hooks/signIn/useLeaveSignIn';
import { useAppSelector } from '@/store/hooks';
import { formatPhone } from '@/utils/phone';

export const LoginSMSCode = () => {
  const navigation = useNavigation();
  const phone = useAppSelector(({ auth }) => auth.phone);
  const leave = useLeaveSignIn();
  const entry = useCodeEntry(phone, async (code) => {
    await signInWithCode(code, phone);
    leave();
  });

  useEffect(() => {
    sendEvent('VISUALIZOU_A_TELA_DE_VALIDACAO_DO_CODIGO');
    sendEventFirebase('app_onboarding_screenView', { screen: 'codeValidation' });
  }, []);

  return (
    <OnboardingStep
      step={2}
      total={7}
      title="Digite o código que enviamos para você"
      subtitle={
        entry.dialog === 'confirmNumber' ? (
          <Typography weight={700} color="brand_primary_darkest">
            {`Confira se o número está correto: ${formatPhone(phone)}`}
          </Typography>
        ) : (
          `Código enviado para: ${formatPhone(phone)}`
        )
      }
      onBack={navigation.goBack}
      footer={<CodeFooter entry={entry} resendLabel={'Reenviar código\n via SMS ou WhatsApp'} />}
    >
      <CodeField entry={entry} phone={formatPhone(phone)} onOtherPhone={navigation.goBack} />
    </OnboardingStep>
  );
};
