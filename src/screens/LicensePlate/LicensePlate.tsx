/*
 * Asks for a plate, checks it, has it saved and moves the person on. The typed texts and the
 * validation error live here; usePlateRegistration holds the saving and the refusal, and
 * useFinishSetup records the end and opens Home. After a successful save, finish comes first. Then
 * an unchanged plate leads straight to the vehicle, while a converted one is shown in a dialog
 * whose button or closing leads there. A refusal keeps the person here with the typed text.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import {
  logEvent,
  sendEventAndBraze,
  sendEventFirebase,
  setUserProperties,
  setUserPropertiesBraze,
  setUxcamUserProperties,
} from '@/analytics/analytics';
import { InlineError } from '@/components/feedback/InlineError';
import { PrimaryInput } from '@/components/forms/PrimaryInput';
import { Loader } from '@/components/loaders/Loader';
import { ErrorModal } from '@/components/modals/ErrorModal';
import { OnboardingStep } from '@/components/onboarding/OnboardingStep';
import { plateConverted } from '@/components/vehicle/plateRefusal';
import { Box, Button } from '@/design-system';
import { useConfig } from '@/hooks/config/useRemoteConfig';
import { tellPlateAdded } from '@/hooks/signUp/tellPlateAdded';
import type { MainStackParams } from '@/navigation/routes';
import { useAppSelector } from '@/store/hooks';
import { onlyDigits } from '@/utils/phone';
import { plateIsValid, toPlate } from '@/utils/plate';

import { useFinishSetup } from './useFinishSetup';
import { usePlateRegistration } from './usePlateRegistration';

/** The last step of the sign-up. A deep link can also open it to change the plate. */
export const LicensePlate = () => {
  const navigation = useNavigation();
  const { name: routeName, params } = useRoute<RouteProp<MainStackParams, 'LicensePlate' | 'LicensePlateUpdate'>>();
  // A link may open the screen without params, so both values have defaults.
  const { isOnboarding = false, useCase = 'vehicle' } = params ?? {};
  // Depends on the route's name and not on isOnboarding. This one decides whether the step can be
  // skipped and how the setup ends; isOnboarding only goes into the request and the event about
  // the added plate.
  const isSigningUp = routeName === 'LicensePlate';
  const texts = useAppSelector(({ onboarding }) => onboarding.setupMoment.vehicle);
  const mustHaveRenavam = useConfig('onboardingVehicleWithRenavam');
  const { register, isSaving, refusal, forgetRefusal, unknownPlate } = usePlateRegistration();
  const { tracing, finish, showVehicle, skip } = useFinishSetup({ isSigningUp, useCase });
  const [plate, setPlate] = useState('');
  const [renavam, setRenavam] = useState('');
  // Holds one error at a time. Focusing either field clears it.
  const [invalid, setInvalid] = useState<'plate' | 'renavam'>();
  // An empty string keeps the dialog closed. The saved plate both opens it and supplies its text.
  const [newPlate, setNewPlate] = useState('');

  // Both values start as empty strings, so without the first check the RENAVAM would be asked for
  // at once. Editing the plate hides the field again, unless the texts of this step ask for it
  // anyway.
  const isUnknown = plate !== '' && plate === unknownPlate;
  const hasRenavam = texts.inputs.renavam || isUnknown;

  useEffect(tellOpened, []);

  const next = async () => {
    tellTyped(plate);
    if (!plateIsValid(plate)) return setInvalid('plate');
    // A field that is visible only because of the texts may stay empty, unless the setting demands
    // it. For a plate that wasn't found it is required: 6 digits are refused here, 7 are sent.
    if (hasRenavam && (mustHaveRenavam || isUnknown) && renavam.length < SHORTEST_RENAVAM) return setInvalid('renavam');

    tellPlateAdded(plate, isOnboarding ? 'Onboarding' : 'Tela de veículo');
    // The typed RENAVAM stays in the state when its field disappears. Sending an empty string
    // keeps a number typed for another plate out of this request.
    const request = { plate, renavam: hasRenavam ? renavam : '', isOnboarding, tracingOptions: tracing };
    const saved = await register(request);
    // Undefined means a refusal. Its text is already in the hook's state and appears above the
    // button.
    if (!saved) return;
    // Runs before the dialog, so that the setup is recorded even if the person leaves without
    // closing it.
    finish();
    // For a typed ABC1323 that was saved as ABC1D23, the two differ and the dialog opens. Home
    // then waits for the person to close it.
    if (saved === plate) showVehicle();
    else setNewPlate(saved);
  };

  return (
    <OnboardingStep
      step={6}
      total={6}
      title={texts.title}
      subtitle={texts.subtitle}
      onBack={navigation.canGoBack() ? navigation.goBack : undefined}
      showsEnd={Boolean(refusal) || isUnknown}
      footer={
        <>
          {refusal && <InlineError text={`${refusal.title}\n${refusal.text}`} />}
          <Button contained text="Próximo" onPress={next} disabled={isSaving} mb="8px" />
          {isSigningUp && <Button text="Pular esta etapa" onPress={skip} disabled={isSaving} />}
        </>
      }
    >
      <PrimaryInput
        label="Placa do veículo"
        placeholder="Placa do veículo"
        autoCapitalize="characters"
        value={plate}
        onChangeText={(text) => {
          // The state holds the normalised plate, which is also what the field shows. The
          // comparisons with unknownPlate and the saved plate rely on that form.
          setPlate(toPlate(text));
          forgetRefusal();
        }}
        onFocus={() => setInvalid(undefined)}
        onSubmitEditing={next}
        editable={!isSaving}
        error={invalid === 'plate'}
        errorMsg="Placa inválida"
      />
      {hasRenavam && (
        <Box mt="16px">
          <PrimaryInput
            label="Renavam do veículo"
            placeholder="Renavam do veículo"
            keyboardType="number-pad"
            value={renavam}
            onChangeText={(text) => setRenavam(onlyDigits(text).slice(0, LONGEST_RENAVAM))}
            onFocus={() => setInvalid(undefined)}
            onSubmitEditing={next}
            editable={!isSaving}
            error={invalid === 'renavam'}
            errorMsg="Renavam inválido"
          />
        </Box>
      )}
      <Loader visible={isSaving} />
      <ErrorModal
        visible={newPlate !== ''}
        {...plateConverted(newPlate)}
        firstButtonText="Valeu, Tarvio!"
        firstButtonOnPress={showVehicle}
        onClose={showVehicle}
      />
    </OnboardingStep>
  );
};

/**
 * The least number of digits that passes the check. The longest length needs no check, because the
 * field cuts the text while it is typed.
 */
const SHORTEST_RENAVAM = 7;
const LONGEST_RENAVAM = 11;

/**
 * Defined outside the component, so the effect can use it with an empty dependency list and report
 * the opening once.
 */
const tellOpened = () => {
  sendEventAndBraze('VISUALIZOU_A_TELA_DE_PLACA');
  sendEventFirebase('app_onboarding_screenView', { identifier: 'plate' });
};

/** Reports every typed plate, even an invalid one. */
const tellTyped = (plate: string) => {
  sendEventFirebase('app_onboarding_screenView', { identifier: 'plate' });
  logEvent('INPUT_PLACA_NEXT', { plate });
  setUserProperties({ PLACA: plate });
  setUserPropertiesBraze('PLACA', plate);
  setUxcamUserProperties('PLACA', plate);
};
