import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';

import type { ServiceError } from '@/api/debits/debits';
import { failureText } from '@/components/feedback/failureText';
import { InlineError } from '@/components/feedback/InlineError';
import { PrimaryInput } from '@/components/forms/PrimaryInput';
import { OnboardingStep } from '@/components/onboarding/OnboardingStep';
import { Button } from '@/design-system';
import { useSavePlateMutation } from '@/hooks/vehicle/useSavePlateMutation';
import type { HomeRouteParams, MainStackParams } from '@/navigation/routes';
import { HttpError } from '@/platform/http';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { fetchUser, updateUser } from '@/store/user/actions';
import { isValidPlate } from '@/utils/validation';

const PLATE_LENGTH = 7;

/** The last step of the sign-up; also where a deep link leads that asks for another plate. */
export const LicensePlate = () => {
  const navigation = useNavigation();
  const { name: routeName, params } = useRoute<RouteProp<MainStackParams, 'LicensePlate' | 'LicensePlateUpdate'>>();
  const { isOnboarding = false, useCase = 'vehicle' } = params ?? {};
  const tracing = { useCase: routeName === 'LicensePlate' ? 'ONBOARDING' : 'FIRST_PLATE' } as const;
  const dispatch = useAppDispatch();
  const texts = useAppSelector(({ onboarding }) => onboarding.setupMoment.vehicle);
  const { mutateAsync: savePlate, isLoading } = useSavePlateMutation();
  const [plate, setPlate] = useState('');
  const [isInvalid, setInvalid] = useState(false);
  const [failure, setFailure] = useState('');

  const goHome = (home: HomeRouteParams) =>
    navigation.reset({ index: 0, routes: [{ name: 'TabOutlet', params: { screen: 'Home', params: home } }] });

  const next = async () => {
    setFailure('');
    if (!isValidPlate(plate)) return setInvalid(true);
    try {
      await savePlate({ plate, renavam: '', isOnboarding, tracingOptions: tracing });
      await dispatch(fetchUser(tracing));
      goHome({ cameFromOnboard: true, useCase, shouldShowConfirmation: true });
    } catch (error) {
      setFailure(refusalText(error));
    }
  };

  const skip = () => {
    void dispatch(updateUser({ withoutCar: true, withoutCnh: true }, tracing)).catch(() => undefined);
    goHome({ cameFromOnboard: true, useCase, shouldShowConfirmation: false, skippedLicensePlate: true });
  };

  return (
    <OnboardingStep
      step={6}
      total={6}
      title={texts.title}
      subtitle={texts.subtitle}
      onBack={navigation.canGoBack() ? navigation.goBack : undefined}
      footer={
        <>
          {failure ? <InlineError text={failure} /> : null}
          <Button contained text="Próximo" onPress={next} disabled={isLoading} isLoading={isLoading} mb="8px" />
          {routeName === 'LicensePlate' && <Button text="Pular esta etapa" onPress={skip} disabled={isLoading} />}
        </>
      }
    >
      <PrimaryInput
        label="Placa do veículo"
        placeholder="Placa do veículo"
        autoCapitalize="characters"
        autoCorrect={false}
        value={plate}
        onChangeText={(text) => setPlate(text.replaceAll(/[^a-z\d]/gi, '').slice(0, PLATE_LENGTH))}
        onFocus={() => setInvalid(false)}
        onSubmitEditing={next}
        error={isInvalid}
        errorMsg="Placa inválida"
      />
    </OnboardingStep>
  );
};

/** The service says in its own words why it won't register a plate. */
const refusalText = (error: unknown) => {
  const answer =
    error instanceof HttpError ? (error.response?.data as { error?: ServiceError } | undefined) : undefined;
  return answer?.error?.user_error?.msg || failureText(error);
};
