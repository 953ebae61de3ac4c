import { StackActions, useNavigation } from '@react-navigation/native';

import { sendEvent, sendEventAndBraze, sendEventFirebase } from '@/analytics/analytics';
import { renew } from '@/api/queryClient';
import { readAskedStates } from '@/api/vehicle/askedStates';
import type { VehicleRecord } from '@/api/vehicle/vehicleRecord';
import type { ChangePlateRefusal } from '@/components/plate/changePlateRefusal';
import { type Ending, foundVehicle, type PlateStepsState, refusedPlate } from '@/components/plate/usePlateSteps';
import { NEEDS_RENAVAM } from '@/components/vehicle/plateRefusal';
import { FEATURE_TAGS, getAllUserFeatureAndControlTags } from '@/config/featureTags';
import { getTestABConfig } from '@/config/testAB';
import { useParams } from '@/hooks/navigation/useParams';
import { CHANGE_OF_PLATE, useChangeVehicle } from '@/hooks/plate/useChangeVehicle';
import { waitForVehicle } from '@/hooks/plate/waitForVehicle';
import { useUser } from '@/hooks/user/useUser';
import { lookUpVehicle, lookUpVehicleAsync } from '@/hooks/vehicle/lookUpVehicle';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { httpStatus } from '@/platform/http';

import { keepReason } from './reason';

type VehicleChange = Pick<PlateStepsState, 'work' | 'close'> & {
  /** The plate as the person typed it. */
  plate: string;
  setPlate: (plate: string) => void;
  reason: string;
};

/** Finds the vehicle of the typed plate, and makes it the current one. */
export const useVehicleChange = ({ work, close, plate, setPlate, reason }: VehicleChange) => {
  const navigation = useNavigation();
  const { previousScreen, navigateFn } = useParams<'VehicleEdit'>();
  const { lastVehicleId, featureTags } = useUser().data.user;
  const currentPlate = useVehicle().data.licensePlate;
  const changeVehicle = useChangeVehicle();
  const wanted = plate.toUpperCase();

  const lookUp = (requestedUf?: string) => {
    const request = { plate: wanted, tracingOptions: CHANGE_OF_PLATE };
    if (!getAllUserFeatureAndControlTags(featureTags).featureTags.includes(FEATURE_TAGS.AsyncVehicleBasicData)) {
      sendEvent('CLICOU_SALVAR_PLACA', { PLACA: wanted });
      return lookUpVehicle(request);
    }
    const shouldValidateUf = getTestABConfig().testABRequestVehicleUfChangePlate === 'test';
    return lookUpVehicleAsync({ ...request, requestedUf, shouldValidateUf, screen: 'Troca de Placa' });
  };

  /** After some refusals, the service only needs more data. Other screens ask for them. */
  const endLookUp = (error: unknown): Ending => {
    const options = readAskedStates(error);
    if (options.length > 0) return { next: () => navigation.navigate('RequestVehicleUf', { options }) };
    if (httpStatus(error) === NEEDS_RENAVAM) return { next: informRenavam };
    return refusedPlate(error, wanted);
  };

  const informRenavam = () => navigation.navigate('RenavamAndCpfOrCnpj', { plate: wanted });

  const search = (requestedUf?: string) =>
    work(async () => {
      try {
        const vehicle = await lookUp(requestedUf);
        if (vehicle) return foundVehicle(vehicle, 'success');
      } catch (error) {
        return endLookUp(error);
      }
      try {
        return foundVehicle(await waitForVehicle(wanted));
      } catch (error) {
        return refusedPlate(error, wanted);
      }
    });

  const save = (newPlate: string) =>
    work(async () => {
      try {
        await changeVehicle(newPlate);
      } catch (error) {
        return refusedPlate(error, newPlate);
      }
      if (!lastVehicleId) sendEventFirebase('app_setup_completedSetup_vehicle');
      return { mark: 'success', next: navigateFn ?? (() => navigation.dispatch(StackActions.popToTop())) };
    });

  return {
    search,

    confirm: ({ licensePlate }: VehicleRecord) => {
      const newPlate = licensePlate.toUpperCase();
      if (newPlate === currentPlate) {
        close();
        void renew(['vehicleDebits']);
        if (navigateFn) navigateFn();
        else navigation.navigate('TabOutlet', { screen: 'Vehicle' }, { pop: true });
        return;
      }
      const properties = { PLACA: newPlate, TELA_DE_ORIGEM_TROCA_DE_PLACA: previousScreen };
      sendEventAndBraze('ADICIONOU_UM_NOVO_VEICULO', properties);
      if (reason) keepReason(reason, plate, previousScreen);
      save(newPlate);
    },

    acceptRefusal: ({ status, converted }: ChangePlateRefusal) => {
      if (converted) setPlate(converted.licensePlate);
      if (status !== NEEDS_RENAVAM) return;
      sendEvent('CLICOU_NO_BOTAO_INFORMAR_RENAVAM_TELA_VEICULO', { PLACA: wanted });
      informRenavam();
    },
  };
};
