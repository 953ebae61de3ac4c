import { useNavigation } from '@react-navigation/native';
import { type ComponentRef, useRef, useState } from 'react';
import type { TextInput } from 'react-native';

import { failureText } from '@/components/feedback/failureText';
import { InlineError } from '@/components/feedback/InlineError';
import { PrimaryInput } from '@/components/forms/PrimaryInput';
import { OnboardingStep } from '@/components/onboarding/OnboardingStep';
import { Box, Button, Row, Typography } from '@/design-system';
import { generateSMSCode } from '@/store/auth/auth';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { formatMobileNumber, onlyDigits } from '@/utils/phone';

const isAreaCode = (digits: string) => Number(digits) >= 11 && Number(digits) <= 99;

export const LoginPhone = () => {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const texts = useAppSelector(({ onboarding }) => onboarding.authentication);
  const numberField = useRef<ComponentRef<typeof TextInput>>(null);
  const [areaCode, setAreaCode] = useState('');
  const [number, setNumber] = useState('');
  const [isRequesting, setRequesting] = useState(false);
  const [failure, setFailure] = useState('');

  const typeAreaCode = (text: string) => {
    const digits = onlyDigits(text).slice(0, 3);
    setAreaCode(digits);
    if (digits.length >= 2 && isAreaCode(digits)) numberField.current?.focus();
  };

  const requestCode = async () => {
    setRequesting(true);
    setFailure('');
    try {
      await dispatch(generateSMSCode(`${Number(areaCode)}${number}`, { useCase: 'ONBOARDING_V2' }));
      navigation.navigate('LoginSMSCode');
    } catch (error) {
      setFailure(failureText(error));
    } finally {
      setRequesting(false);
    }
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
          {failure ? <InlineError text={failure} /> : null}
          <Button
            contained
            text="Próximo"
            onPress={requestCode}
            disabled={!isAreaCode(areaCode) || number.length < 9 || isRequesting}
            isLoading={isRequesting}
          />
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
          <Typography type="caption" mt="4px">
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
            onChangeText={(text) => setNumber(onlyDigits(text).slice(0, 9))}
          />
          <Typography type="caption" mt="4px">
            Telefone Celular
          </Typography>
        </Box>
      </Row>
    </OnboardingStep>
  );
};
