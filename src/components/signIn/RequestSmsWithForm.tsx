import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { useFormContext, useWatch } from 'react-hook-form';

import { sendEvent, sendEventFirebase, setTarvioUser, setUserProperties } from '@/analytics/analytics';
import { failureText } from '@/components/feedback/failureText';
import { InlineError } from '@/components/feedback/InlineError';
import type { ControlledFieldDescriptor } from '@/components/forms/controlledFields';
import { RenderControlledFieldList } from '@/components/forms/RenderControlledFieldList';
import { OnboardingStep } from '@/components/onboarding/OnboardingStep';
import { Button } from '@/design-system';
import { readAwaitedCode } from '@/hooks/signIn/awaitedCode';
import { signInWithCode } from '@/hooks/signIn/signInWithCode';
import { useCodeRequest } from '@/hooks/signIn/useCodeRequest';
import { store } from '@/store/store';
import { isMobileNumber } from '@/utils/mobileNumber';

import type { OnboardingFormValues } from './onboardingForm';
import { SmsCodeDrawer } from './SmsCodeDrawer';

type RequestSmsWithFormProps = {
  title: string;
  description?: string;
  progress: ReactNode;
  fields: ControlledFieldDescriptor[];
  /** Shown between the fields and the button. */
  children?: ReactNode;
  /** Keeps the button disabled until the number is complete. */
  needsWholePhone?: boolean;
  /** Called when the person asks for a code. */
  onRequest?: () => void;
  /** Opens the next screen after the sign-in. The form is busy until it ends. */
  onNextStep: (values: OnboardingFormValues) => Promise<void>;
};

/** Signs the person in on one screen. First they fill in the number and the other fields, then the code in a drawer. */
export const RequestSmsWithForm = ({
  title,
  description,
  progress,
  fields,
  children,
  needsWholePhone,
  onRequest,
  onNextStep,
}: RequestSmsWithFormProps) => {
  const navigation = useNavigation();
  const { handleSubmit, getValues } = useFormContext<OnboardingFormValues>();
  const isPhoneWhole = useWatch({ compute: ({ user }: OnboardingFormValues) => isMobileNumber(user.phone) });
  const { requestCode, isRequesting, error } = useCodeRequest();
  const [codePhone, setCodePhone] = useState(readAwaitedCode);
  const [isGoingOn, setGoingOn] = useState(false);
  const isBusy = isRequesting || isGoingOn;

  useEffect(() => {
    sendEvent('VISUALIZOU_A_TELA_CELULAR_PLACA');
    sendEventFirebase('app_onboarding_screenView', { screen: 'phone_and_plate' });
  }, []);

  const goOn = async () => {
    setGoingOn(true);
    await onNextStep(getValues()).finally(() => setGoingOn(false));
  };

  const next = handleSubmit(async ({ user: { phone } }) => {
    // The person came back from a later step, perhaps to change the plate.
    if (phone === store.getState().user.user.phone) return goOn();
    setTarvioUser({ id: phone, phone });
    onRequest?.();
    if (!(await requestCode(phone))) return;
    setUserProperties({ CELULAR: phone });
    setCodePhone(phone);
  });

  const signIn = async (code: string) => {
    await signInWithCode(code, codePhone);
    sendEvent('VISUALIZOU_A_TELA_DE_VALIDACAO_DO_CODIGO');
    setCodePhone('');
    if (navigation.isFocused()) void goOn();
  };

  return (
    <OnboardingStep
      progress={progress}
      title={title}
      subtitle={description}
      onBack={navigation.goBack}
      footer={
        <>
          {error !== undefined && <InlineError text={failureText(error)} />}
          <Button
            contained
            text="Próximo"
            onPress={() => void next()}
            disabled={isBusy || (needsWholePhone && !isPhoneWhole)}
            isLoading={isBusy}
          />
        </>
      }
    >
      <RenderControlledFieldList items={fields} y="16px" />
      {children}
      {codePhone !== '' && (
        <SmsCodeDrawer phone={codePhone} onCode={signIn} handleCloseDrawer={() => setCodePhone('')} />
      )}
    </OnboardingStep>
  );
};
