import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { VehicleInput } from '@/components/forms/VehicleInput';
import { OnboardingStep } from '@/components/onboarding/OnboardingStep';
import { PlateSteps } from '@/components/plate/PlateSteps';
import { usePlateSteps } from '@/components/plate/usePlateSteps';
import { Button } from '@/design-system';
import { useParams } from '@/hooks/navigation/useParams';
import { useUser } from '@/hooks/user/useUser';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { plateIsValid, toPlate } from '@/utils/plate';

import { shouldAskReason } from './reason';
import { useVehicleChange } from './useVehicleChange';
import { VehicleRecentQueries } from './VehicleRecentQueries';

/** Adds a vehicle by its plate, or changes to another one. Nothing changes until the person confirms it. */
export const VehicleEdit = () => {
  const navigation = useNavigation();
  const params = useParams<'VehicleEdit'>();
  const { previousScreen, autoFillPlate = '', uf, reason: givenReason } = params ?? {};
  const { user } = useUser().data;
  const currentPlate = useVehicle().data.licensePlate;
  const [plate, setPlate] = useState(autoFillPlate);
  const [isInvalid, setInvalid] = useState(false);
  const [reason, setReason] = useState('');
  const steps = usePlateSteps();
  const { search, confirm, acceptRefusal } = useVehicleChange({ ...steps, plate, setPlate, reason });

  const typePlate = (text: string) => {
    setPlate(toPlate(text));
    setReason('');
    setInvalid(false);
  };

  const submit = () => {
    if (!plateIsValid(plate)) return setInvalid(true);
    if (!reason && shouldAskReason(user, plate, previousScreen)) {
      return navigation.navigate('CollectInformationPlate', { previousScreen });
    }
    search();
  };

  const goOn = useEffectEvent(() => {
    // Cleared, because the next answer may have the same value.
    navigation.setParams({ uf: undefined, reason: undefined });
    if (givenReason) setReason(givenReason);
    if (plateIsValid(plate)) search(uf);
  });
  useEffect(() => {
    if (!uf && !givenReason) return undefined;
    const timer = setTimeout(goOn, WAY_BACK);
    return () => clearTimeout(timer);
  }, [uf, givenReason]);

  return (
    <OnboardingStep
      {...(previousScreen === 'WithoutVehicle' ? FIRST_VEHICLE : OTHER_VEHICLE)}
      onBack={navigation.goBack}
      footer={<Button contained text="Salvar" onPress={submit} disabled={steps.step.name !== 'typing'} />}
    >
      <VehicleInput
        label="Placa do veículo"
        rightLabel={currentPlate && `Veículo atual: ${currentPlate}`}
        autoCapitalize="characters"
        value={plate}
        onChangeText={typePlate}
        onFocus={() => setInvalid(false)}
        onSubmitEditing={submit}
        error={isInvalid}
        errorMsg="Placa inválida"
      />
      {user.lastVehicleId ? (
        <VehicleRecentQueries
          vehicles={user.lastSearchedVehicles}
          plate={plate}
          currentPlate={currentPlate}
          onChoose={typePlate}
        />
      ) : null}
      <PlateSteps {...steps} origin={previousScreen} onConfirm={confirm} onAcceptRefusal={acceptRefusal} />
    </OnboardingStep>
  );
};

/**
 * The loader waits until the screen with the question has closed. In a browser, that closing would look like the person's
 * "back".
 */
const WAY_BACK = 300;

const FIRST_VEHICLE = {
  title: 'Voce pode me dizer qual a placa do veiculo?',
  subtitle: 'Assim conseguimos te mostrar a situação do seu veículo para você dirigir tranquilo',
};
const OTHER_VEHICLE = {
  title: 'Trocar veículo',
  subtitle: 'Todas as informações dos seus outros veículos ficarão guardadas para você consultar novamente.',
};
