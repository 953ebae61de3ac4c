/*
 * Takes the CPF, checks it, and then goes one of two ways depending on the inputs configured for
 * the selected state. If the state needs more fields, the CPF is handed to the next form and
 * nothing is sent yet. Otherwise it is sent from here through useLicenseSetup, and the selfie
 * instructions open when the loader closes without a failure.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { logEvent, sendEventAndBraze, sendEventFirebase } from '@/analytics/analytics';
import { LicenseLoader } from '@/components/driversLicense/LicenseLoader';
import { PrimaryInput } from '@/components/forms/PrimaryInput';
import { OnboardingStep } from '@/components/onboarding/OnboardingStep';
import { Button } from '@/design-system';
import { MMKVDriversLicenseKeys } from '@/hooks/driversLicense/useDriverLicense';
import { getMMKVInstance } from '@/platform/fastStore';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { validateSelfieError } from '@/store/permissions/actions';
import { validateCPF } from '@/utils/documents';

import { DriverLicenseErrorDrawer } from './DriverLicenseErrorDrawer';
import { inputsOf } from './licenseInputs';
import { useLicenseSetup } from './useLicenseSetup';

/** Asks for the CPF. In some states, that is enough to find a licence. */
export const UserInputCpf = () => {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const { cpf: texts, cnh } = useAppSelector(({ onboarding }) => onboarding.setupMoment);
  const { state, editFromHome, loader, failure, send, closeLoader, answerFailure } = useLicenseSetup();
  const [cpf, setCpf] = useState('');
  const [isWrong, setWrong] = useState(false);
  // A state with no configured list, or with a list of only unknown fields, counts as needing the
  // CPF alone. The same value sets the total of steps, 8 or 7.
  const needsMore = inputsOf(cnh.inputs, state).length > 0;

  useEffect(() => {
    sendEventAndBraze('VISUALIZOU_A_TELA_DE_CPF');
    sendEventFirebase('app_onboarding_screenView', { screen: 'cpf' });
  }, []);

  // Reached from the button and also from the keyboard's submit key, which doesn't go through the
  // button's disabled state. The check therefore has to be here.
  const next = () => {
    if (!validateCPF(cpf)) return setWrong(true);
    // The person's answer about a former licence's points doesn't apply to this one.
    getMMKVInstance().remove(MMKVDriversLicenseKeys.scoreAlertCheck);
    if (needsMore) {
      // Resets the selfie error before the flow moves on. The CPF-only path does the same in
      // leadOn, after its request has succeeded.
      dispatch(validateSelfieError(false, false));
      return navigation.navigate('UserInputCnhData', { cpf, editFromHome, stateSelected: state });
    }
    logEvent('INPUT_INFO_SP');
    // The promise can be dropped because send catches a failed request and keeps it as failure,
    // which opens the drawer.
    return void send({ cpf, state });
  };

  const leadOn = () => {
    // closeLoader puts the loader to rest in either case and returns false after a failure, so the
    // person stays here with the CPF still typed.
    if (!closeLoader()) return;
    dispatch(validateSelfieError(false, false));
    navigation.navigate('SelfieAuthInstructionsV2', {
      resourceDomain: 'CNH',
      feature: `drivers-license:${state.toLowerCase()}`,
      level: 'MEDIO',
      userCameFromHome: editFromHome,
    });
  };

  return (
    <>
      <OnboardingStep
        step={editFromHome ? undefined : 7}
        total={needsMore ? 8 : 7}
        title={texts.title}
        subtitle={texts.subtitle}
        onBack={navigation.goBack}
        footer={<Button contained text="Próximo" disabled={!cpf || isWrong || loader.isRunning} onPress={next} />}
      >
        <PrimaryInput
          useMask
          occlude
          type="cpf"
          keyboardType="number-pad"
          placeholder="Número de CPF"
          value={cpf}
          onChangeText={(_, digits) => {
            // Stores the second argument, the digits, and not the masked text. These digits are
            // what validateCPF and the request receive.
            setCpf(digits);
            // Any edit lifts the error, which also enables the button again; the new value is
            // judged at the next submit.
            setWrong(false);
          }}
          onSubmitEditing={next}
          error={isWrong}
          errorMsg="CPF inválido"
        />
      </OnboardingStep>
      <LicenseLoader leadsOn progress={loader.progress} onRequestClose={leadOn} />
      {failure ? (
        <DriverLicenseErrorDrawer error={failure} source="Tela de input de CPF" onButtonPress={answerFailure} />
      ) : null}
    </>
  );
};
