import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { ChangePlateErrorDrawer } from '@/components/plate/ChangePlateErrorDrawer';
import { type ChangePlateRefusal, readChangePlateRefusal } from '@/components/plate/changePlateRefusal';
import { ConfirmDrawer } from '@/components/plate/ConfirmDrawer';
import { PlateLoader } from '@/components/plate/PlateLoader';
import { NEEDS_RENAVAM } from '@/components/vehicle/plateRefusal';
import { useIpvaExperienceDrawer } from '@/hooks/ipva/useIpvaExperienceDrawer';
import { VehicleIsLate, waitForVehicle } from '@/hooks/plate/waitForVehicle';
import { useUser } from '@/hooks/user/useUser';
import { useFetchVehicleMutation } from '@/hooks/vehicle/useFetchVehicleMutation';
import { appTopicHandler } from '@/push/appTopicHandler';
import { getTopicNameByTypeAndSubtype } from '@/push/topics';

import { useGoOnToPayment } from './useGoOnToPayment';

type HomeVehicleConfirmationProps = {
  /** The topic that the person chose at the sign-up. */
  useCase?: string | null;
  onConfirm: () => void;
};

/** Shows the result of the look-up if the person signed in with a plate, and asks them to confirm the vehicle. */
export const HomeVehicleConfirmation = ({ useCase, onConfirm }: HomeVehicleConfirmationProps) => {
  const navigation = useNavigation();
  const { lastVehicleId } = useUser().data.user;
  const { setIsDrawerBlocked } = useIpvaExperienceDrawer();
  const goOnToPayment = useGoOnToPayment(useCase);
  const { data: vehicle, error, errorStatus, isLoading, plate } = useLookupToItsEnd();
  const [isWaiting, setWaiting] = useState(isLoading || Boolean(error || vehicle));
  const [isConfirming, setConfirming] = useState(false);
  const [refusal, setRefusal] = useState<ChangePlateRefusal>();
  const needsRenavam = errorStatus === NEEDS_RENAVAM;
  const isLate = error instanceof VehicleIsLate;

  // Waits until the loader is visible. Otherwise the loader couldn't end.
  useEffect(() => {
    if (isLoading) return;
    const timer = setTimeout(() => setWaiting(false));
    return () => clearTimeout(timer);
  }, [isLoading]);

  const tell = () => {
    if (!error) return setConfirming(true);
    setIsDrawerBlocked(false);
    if (needsRenavam) navigation.navigate('RenavamAndCpfOrCnpj', { plate, cameFromOnboarding: true });
    // Without a vehicle, the person reads the error on Home itself.
    else if (lastVehicleId && !isLate) setRefusal(readChangePlateRefusal(error, plate));
  };

  const close = () => {
    setConfirming(false);
    setIsDrawerBlocked(false);
  };

  const correct = (previousScreen: string) =>
    navigation.navigate('VehicleEdit', { previousScreen, autoFillPlate: plate });

  return (
    <>
      <PlateLoader
        isVisible={isWaiting}
        success={!error}
        error={Boolean(error) && !needsRenavam && !isLate}
        onRequestClose={tell}
      />
      <ConfirmDrawer
        isVisible={isConfirming}
        vehicle={vehicle}
        handleConfirm={() => {
          close();
          onConfirm();
          goOnToPayment();
        }}
        handleCloseDrawer={close}
        handleCorrectPlate={() => {
          close();
          correct('WithoutVehicle');
        }}
      />
      {refusal && (
        <ChangePlateErrorDrawer
          refusal={refusal}
          onAccept={() => {
            setRefusal(undefined);
            if (refusal.canCancel) correct('Home');
          }}
          handleCloseDrawer={() => setRefusal(undefined)}
        />
      )}
    </>
  );
};

const HALF_AN_HOUR = 1_800_000;

/**
 * The look-up that started during the sign-in. If its answer comes by push message, this waits for it. If the answer comes
 * after the loader has ended, the vehicle becomes the person's without a message.
 */
const useLookupToItsEnd = () => {
  const { mutate: fetchVehicle, variables, isLate, error, ...lookup } = useFetchVehicleMutation();
  const hasNotCome = error instanceof VehicleIsLate;

  const goOnWaiting = useEffectEvent(() => {
    if (variables) fetchVehicle({ ...variables, isLate: true });
  });
  useEffect(() => {
    if (isLate) goOnWaiting();
  }, [isLate]);

  const takeWhenItComes = useEffectEvent((isGone: () => boolean) => {
    const plate = variables?.plate.toUpperCase() ?? '';
    appTopicHandler.subscribeToTopic(getTopicNameByTypeAndSubtype('vehicle', 'data', plate));
    waitForVehicle(plate, HALF_AN_HOUR).then(
      // By now the service knows the vehicle and answers at once.
      () => isGone() || fetchVehicle({ plate }),
      () => undefined,
    );
  });
  useEffect(() => {
    if (!hasNotCome) return undefined;
    let isGone = false;
    takeWhenItComes(() => isGone);
    return () => {
      isGone = true;
    };
  }, [hasNotCome]);

  return { ...lookup, error, plate: variables?.plate ?? '' };
};
