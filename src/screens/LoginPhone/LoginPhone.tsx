import { useNavigation } from '@react-navigation/native';
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import type { TextInput } from 'react-native';

import { sendEvent, sendEventBraze, sendEventFirebase, setUserProperties } from '@/analytics/analytics';
import { failureText } from '@/components/feedback/failureText';
import { InlineError } from '@/components/feedback/InlineError';
import { PrimaryInput } from '@/components/forms/PrimaryInput';
import { OnboardingStep } from '@/components/onboarding/OnboardingStep';
import { Box, Button, Row, Typography } from '@/design-system';
import { useCodeRequest } from '@/hooks/signIn/useCodeRequest';
import { useLeaveSignIn } from '@/hooks/signIn/useLeaveSignIn';
import { useAppSelector } from '@/store/hooks';
import { formatMobileNumber, mobileDigits, onlyDigits } from '@/utils/phone';

/** How many digits they have. */
const AREA_CODE = 2;
const NUMBER = 9;

/** Typed with or without the zero that calls from afar begin with. */
const isAreaCode = (digits: string) => digits.length >= AREA_CODE && Number(digits) >= 11 && Number(digits) <= 99;

export const LoginPhone = () => {
  const navigation = useNavigation();
  const texts = useAppSelector(({ onboarding }) => onboarding.authentication);
  const { requestCode, isRequesting, error } = useCodeRequest();
  const numberField = useRef<ComponentRef<typeof TextInput>>(null);
  const [areaCode, setAreaCode] = useState('');
  const [number, setNumber] = useState('');
  useLeaveSignIn();

  useEffect(() => {
    sendEvent('VISUALIZOU_A_TELA_CELULAR');
    sendEventFirebase('app_onboarding_screenView', { screen: 'phone' });
  }, []);

  const typeAreaCode = (text: string) => {
    const digits = onlyDigits(text).slice(0, 3);
    setAreaCode(digits);
    if (isAreaCode(digits)) numberField.current?.focus();
  };

  const typeNumber = (text: string) => {
    const digits = mobileDigits(text);
    // A number that is pasted or filled in by the phone brings its area code.
    const isWhole = digits.length >= AREA_CODE + NUMBER;
    if (isWhole) setAreaCode(digits.slice(0, -NUMBER));
    setNumber(isWhole ? digits.slice(-NUMBER) : digits.slice(0, NUMBER));
  };

  const canGoOn = isAreaCode(areaCode) && number.length === NUMBER && !isRequesting;

  const next = async () => {
    if (!canGoOn) return;
    const phone = `${Number(areaCode)}${number}`;
    sendEventBraze('VISUALIZOU_A_TELA_CELULAR', { NUMERO_CELULAR: phone });
    if (!(await requestCode(phone))) return;
    setUserProperties({ CELULAR: phone });
    // Who has gone back meanwhile isn't pulled along.
    if (navigation.isFocused()) navigation.navigate('LoginSMSCode');
  };

  return (
    <OnboardingStep
      step={1}
      total={7}
      title={texts.title}
      subtitle={texts.subtitle}
      onBack={navigation.canGoBack() ? navigation.goBack : undefined}
      footer={
        <>
          {error !== undefined && <InlineError text={failureText(error)} />}
          <Button contained text="Próximo" onPress={() => void next()} disabled={!canGoOn} isLoading={isRequesting} />
        </>
      }
    >
      <Row justifyContent="space-between">
        <Box w="25%">
          <PrimaryInput
            label="DDD"
            placeholder="XX"
            keyboardType="number-pad"
            value={areaCode}
            onChangeText={typeAreaCode}
          />
          <Typography type="caption" mt="4px" aria-hidden>
            DDD
          </Typography>
        </Box>
        <Box w="70%">
          <PrimaryInput
            ref={numberField}
            label="Telefone Celular"
            placeholder="XXXXX-XXXX"
            keyboardType="number-pad"
            value={formatMobileNumber(number)}
            onChangeText={typeNumber}
            onSubmitEditing={next}
          />
          <Typography type="caption" mt="4px" aria-hidden>
            Telefone Celular
          </Typography>
        </Box>
      </Row>
    </OnboardingStep>
  );
};
