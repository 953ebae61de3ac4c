import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { ChangePlateErrorDrawer } from '@/components/plate/ChangePlateErrorDrawer';
import { type ChangePlateRefusal, readChangePlateRefusal } from '@/components/plate/changePlateRefusal';
import { ConfirmDrawer } from '@/components/plate/ConfirmDrawer';
import { PlateLoader } from '@/components/plate/PlateLoader';
import { NEEDS_RENAVAM } from '@/components/vehicle/plateRefusal';
import { useIpvaExperienceDrawer } from '@/hooks/ipva/useIpvaExperienceDrawer';
import { useUser } from '@/hooks/user/useUser';
import { useFetchVehicleMutation } from '@/hooks/vehicle/useFetchVehicleMutation';

/** Tells somebody who signed in with a plate how its look-up went, and lets them confirm the vehicle. */
export const HomeVehicleConfirmation = () => {
  const navigation = useNavigation();
  const { lastVehicleId } = useUser().data.user;
  const { setIsDrawerBlocked } = useIpvaExperienceDrawer();
  const { data: vehicle, error, errorStatus, isLoading, plate } = useLookupToItsEnd();
  const [isWaiting, setWaiting] = useState(isLoading || Boolean(error || vehicle));
  const [isConfirming, setConfirming] = useState(false);
  const [refusal, setRefusal] = useState<ChangePlateRefusal>();
  const needsRenavam = errorStatus === NEEDS_RENAVAM;

  // Only once the loader shows, which has to be there to end.
  useEffect(() => {
    if (isLoading) return;
    const timer = setTimeout(() => setWaiting(false));
    return () => clearTimeout(timer);
  }, [isLoading]);

  const tell = () => {
    if (needsRenavam) navigation.navigate('RenavamAndCpfOrCnpj', { plate, cameFromOnboarding: true });
    else if (!error) setConfirming(true);
    // Who has no vehicle reads it on Home itself.
    else if (lastVehicleId) setRefusal(readChangePlateRefusal(error, plate));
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
        error={Boolean(error) && !needsRenavam}
        onRequestClose={tell}
      />
      <ConfirmDrawer
        isVisible={isConfirming}
        vehicle={vehicle}
        handleConfirm={close}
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

/** The look-up that began while the person signed in. One whose answer comes by push message is awaited here. */
const useLookupToItsEnd = () => {
  const { mutate: fetchVehicle, variables, isLate, ...lookup } = useFetchVehicleMutation();

  const goOnWaiting = useEffectEvent(() => {
    if (variables) fetchVehicle({ ...variables, isLate: true });
  });
  useEffect(() => {
    if (isLate) goOnWaiting();
  }, [isLate]);

  return { ...lookup, plate: variables?.plate ?? '' };
};
