/*
 * Draws the form fields that the selected state asks for, checks them, and sends them together
 * with the CPF from the previous screen. The typed values live in shared state outside the
 * component, whereas the error marks are local and vanish with the screen. useLicenseSetup does
 * the sending and holds the failure; when the loader closes after a success, the licence's
 * permission and consent decide which screen follows.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { sendEventAndBraze, sendEventFirebase } from '@/analytics/analytics';
import { readLicenseError } from '@/api/driversLicense/driverLicenseRecord';
import { customDatetimeInput, customNumberInput, customTextInput } from '@/components/driversLicense/licenseFields';
import { LicenseLoader } from '@/components/driversLicense/LicenseLoader';
import { OnboardingStep } from '@/components/onboarding/OnboardingStep';
import { Button } from '@/design-system';
import { useDriverLicense } from '@/hooks/driversLicense/useDriverLicense';
import { useParams } from '@/hooks/navigation/useParams';
import { personState, usePersonState } from '@/platform/personState';
import { useAppSelector } from '@/store/hooks';
import { getErrorType } from '@/utils/driversLicense';

import { DriverLicenseErrorDrawer } from './DriverLicenseErrorDrawer';
import { findWrong, inputsOf, LICENSE_INPUTS, type LicenseInput, NOTHING_TYPED, toMoment } from './licenseInputs';
import { useLicenseSetup } from './useLicenseSetup';

/** If the person goes back to correct the CPF, their other data stay. */
const typed = personState(() => NOTHING_TYPED);

/** Asks for the data that the state's traffic department needs in addition to the CPF. */
export const UserInputCnhData = () => {
  const navigation = useNavigation();
  const { cpf = '' } = useParams<'UserInputCnhData'>();
  const { permission, consent } = useDriverLicense().data;
  const { title, subtitle, inputs } = useAppSelector(({ onboarding }) => onboarding.setupMoment.cnh);
  const { state, editFromHome, loader, failure, send, closeLoader, answerFailure, finish } = useLicenseSetup();
  const data = usePersonState(typed);
  const [error, setError] = useState<Partial<Record<LicenseInput, boolean>>>({});
  // Drives the drawing, the checks and the completeness test alike, so a field that the state
  // doesn't ask for can't block the button.
  const names = inputsOf(inputs, state);

  useEffect(() => {
    sendEventAndBraze('VISUALIZOU_A_TELA_DE_DADOS_DA_CNH');
    sendEventFirebase('app_cnh_screenView', { identifier: 'cnh' });
  }, []);
  useEffect(() => {
    // failure stays undefined until the loader is idle, so the event goes out when the drawer
    // appears, not when the request fails.
    if (failure) sendEventAndBraze('VISUALIZOU_TELA_DE_ERRO_CNH', { TIPO_DO_ERRO: typeOf(failure) });
  }, [failure]);

  const next = () => {
    const wrong = findWrong(names, data);
    // Marks one field per press, the first wrong one in the state's order. Earlier marks are kept
    // by the spread.
    if (wrong) return setError({ ...error, [wrong]: true });
    const dates = names.filter((name) => LICENSE_INPUTS[name].kind === 'date');
    // Only the dates asked for are converted, after findWrong has accepted them: "05/03/2030"
    // becomes "2030-03-05T03:00:00.000Z".
    const moments = Object.fromEntries(dates.map((name) => [name, toMoment(data[name])]));
    // The order of the spreads matters: moments must follow data to replace the typed dates. The
    // registration number goes out under three keys, registerNumber (from data),
    // registrationNumber and cnh. If the state doesn't ask for the expiry date,
    // cnh_expiration_date is undefined.
    return void send({
      ...data,
      ...moments,
      state,
      cpf,
      registrationNumber: data.registerNumber,
      cnh: data.registerNumber,
      cnh_expiration_date: moments.expirationDate,
      withoutCnh: false,
    });
  };

  const leadOn = () => {
    if (!closeLoader()) return;
    // Cleared only after a success, so a failed attempt leaves the fields filled in.
    typed.set(NOTHING_TYPED);
    // Without a granted permission the selfie comes first, whatever the consent says. With it, an
    // accepted consent ends the setup, and finish(false) also stores that the authentication
    // wasn't skipped. Otherwise the consent screen opens.
    if (permission?.status !== 'GRANTED') {
      navigation.navigate('SelfieAuthInstructionsV2', {
        resourceDomain: 'CNH',
        feature: `drivers-license:${state.toLowerCase()}`,
        level: 'MEDIO',
        userCameFromHome: editFromHome,
      });
    } else if (consent?.status === 'ACCEPTED') finish(false);
    else navigation.navigate('ShareInfos', { userCameFromHome: editFromHome });
  };

  // A marked field keeps the button disabled until its mark is removed, even if it has text.
  const isComplete = Boolean(cpf) && names.every((name) => data[name] && !error[name]);

  return (
    <>
      <OnboardingStep
        step={editFromHome ? undefined : 8}
        total={8}
        title={title}
        subtitle={subtitle}
        onBack={navigation.goBack}
        footer={<Button contained text="Próximo" disabled={!isComplete || loader.isRunning} onPress={next} />}
      >
        {names.map((key) => {
          // kind and length are taken out because they choose and configure the input; only the
          // remaining look is spread into the field.
          const { kind, length, ...look } = LICENSE_INPUTS[key];
          const field = { key, data, error, setValue: typed.set, setError, ...look };
          if (kind === 'date') return customDatetimeInput(field);
          return kind === 'text' ? customTextInput(field) : customNumberInput(field, length);
        })}
      </OnboardingStep>
      <LicenseLoader leadsOn progress={loader.progress} onRequestClose={leadOn} />
      {failure ? (
        <DriverLicenseErrorDrawer error={failure} source="Tela de input de dados" onButtonPress={answerFailure} />
      ) : null}
    </>
  );
};

/** The kind of data that the service has refused. */
const typeOf = (failure: unknown) => {
  const refusal = readLicenseError(failure);
  // A refusal without a modal passes undefined on to getErrorType.
  if (refusal?.data) return getErrorType(refusal.data.modal?.subTitleDrawer);
  // An error with an empty message is reported as "UNKNOWN - UNKNOWN".
  return `UNKNOWN - ${(failure as Error).message || 'UNKNOWN'}`;
};
