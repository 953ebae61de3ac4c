import { useNavigation } from '@react-navigation/native';
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import type { TextInput } from 'react-native';

import { sendEvent, sendEventBraze, sendEventFirebase, setUserProperties } from '@/analytics/analytics';
import { failureText } from '@/components/feedback/failureText';
import { InlineError } from '@/components/feedback/InlineError';
import { PrimaryInput } from '@/components/forms/PrimaryInput';
import { OnboardingStep } from '@/components/onboarding/OnboardingStep';
import { Box, Button, Row, Typography } from '@/design-system';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { useCodeRequest } from '@/hooks/signIn/useCodeRequest';
import { useLeaveSignIn } from '@/hooks/signIn/useLeaveSignIn';
import { useAppSelector } from '@/store/hooks';
import { isMobileNumber, mobileDigits, mobileNumberFault } from '@/utils/mobileNumber';
import { formatMobileNumber, onlyDigits } from '@/utils/phone';

/** The number of digits without the area code. */
const NUMBER = 9;

/** An area code, with or without the zero that people dial before it. */
const isAreaCode = (digits: string) => /^0?[1-9]{2}$/.test(digits);

export const LoginPhone = () => {
  const navigation = useNavigation();
  const texts = useAppSelector(({ onboarding }) => onboarding.authentication);
  const { requestCode, isRequesting, error } = useCodeRequest();
  const numberField = useRef<ComponentRef<typeof TextInput>>(null);
  const sentTo = useAppSelector(({ auth }) => auth.phone);
  const [areaCode, setAreaCode] = useState(sentTo.slice(0, -NUMBER));
  const [number, setNumber] = useState(sentTo.slice(-NUMBER));
  const [isLeft, setLeft] = useState(false);
  const phone = areaCode.replace(/^0/, '') + number;
  const hasLittleRoom = useHasLittleRoom();
  useLeaveSignIn();

  useEffect(() => {
    sendEvent('VISUALIZOU_A_TELA_CELULAR');
    sendEventFirebase('app_onboarding_screenView', { screen: 'phone' });
  }, []);

  const typeAreaCode = (text: string) => {
    const typed = onlyDigits(text);
    // Pasted text may be a number without an area code.
    if (isMobileNumber(mobileDigits(text)) || /^9\d{8}$/.test(typed)) return typeNumber(text);
    const digits = typed.slice(0, 3);
    setAreaCode(digits);
    if (isAreaCode(digits)) numberField.current?.focus();
  };

  /** If a whole number is typed, pasted or filled in, it includes its area code. */
  const typeNumber = (text: string) => {
    const digits = mobileDigits(text);
    setLeft(false);
    if (isMobileNumber(digits)) {
      setAreaCode(digits.slice(0, -NUMBER));
      return setNumber(digits.slice(-NUMBER));
    }
    const cut = digits.slice(0, NUMBER);
    // "55" is an area code, but also the country's code. After it, another area code may follow.
    const isEnd = areaCode !== '55' && isMobileNumber(areaCode.replace(/^0/, '') + cut);
    setNumber(isEnd ? cut : digits);
  };

  const canGoOn = isMobileNumber(phone) && !isRequesting;

  const next = async () => {
    if (!canGoOn) return;
    sendEventBraze('VISUALIZOU_A_TELA_CELULAR', { NUMERO_CELULAR: phone });
    if (!(await requestCode(phone))) return;
    setUserProperties({ CELULAR: phone });
    // If the person has gone back meanwhile, the next screen must not open.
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
      <Row justifyContent="space-between" flexWrap="wrap" style={{ rowGap: 16 }}>
        <Box w={hasLittleRoom ? '50%' : '25%'}>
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
        <Box w={hasLittleRoom ? '100%' : '70%'}>
          <PrimaryInput
            ref={numberField}
            label="Telefone Celular"
            placeholder="XXXXX-XXXX"
            autoComplete="tel"
            keyboardType="number-pad"
            value={formatMobileNumber(number)}
            onChangeText={typeNumber}
            onBlur={() => setLeft(true)}
            error={isLeft && number !== '' && !isMobileNumber(phone)}
            errorMsg={mobileNumberFault(phone)}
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
