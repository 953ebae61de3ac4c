import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { logEvent } from '@/analytics/analytics';
import { hasNotCompletedAction } from '@/api/user/completedActions';
import { useOpenOverHome } from '@/components/drawers/openByItself';
import { useDebits } from '@/hooks/debits/useDebits';
import { useIpvaExperienceDrawer } from '@/hooks/ipva/useIpvaExperienceDrawer';
import { useLicensingDebits } from '@/hooks/licensing/useLicensingDebits';
import { useUser } from '@/hooks/user/useUser';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { useAppDispatch } from '@/store/hooks';
import { addToUser, rememberShown } from '@/store/user/addToUser';

/** What each sight of Home brings about. */
export const useFocusRules = (isBeingConfirmed: boolean) => {
  const isFocused = useIsFocused();
  useVehicleRotation(isFocused);
  useActiveDebit(isFocused);
  useLicensingReminder();
  useIpvaDrawerPlace(isFocused, isBeingConfirmed);
};

/** São Paulo keeps cars at home by the last digit of their plates: who has one there is reminded, unless they said no. */
const useVehicleRotation = (isFocused: boolean) => {
  const dispatch = useAppDispatch();
  const { uf } = useVehicle().data;
  const { monitoring } = useUser().data.user;
  const isUndecided = uf === 'SP' && monitoring?.vehicleRotation === undefined;

  useEffect(() => {
    if (!isFocused || !isUndecided) return;
    void dispatch(addToUser({ monitoring: { vehicleRotation: true } }, { useCase: 'MONITORING' }));
  }, [isFocused, isUndecided, dispatch]);
};

const useActiveDebit = (isFocused: boolean) => {
  const hasDebits = useDebits().data.debits.length > 0;
  useEffect(() => {
    if (isFocused && hasDebits) logEvent('DEBITO_ATIVO');
  }, [isFocused, hasDebits]);
};

/** Reminds of the licensing over the whole screen: the nearer its day, the more often. */
const useLicensingReminder = () => {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const { completedActions } = useUser().data.user;
  const { isSuccess, data } = useLicensingDebits();
  const days = Math.abs(data.debits.licensing.daysToDueDate ?? 0);
  const period = days <= 15 ? 'day' : days <= 30 ? 'week' : 'biweekly';
  const isDue =
    isSuccess &&
    data.fullDialog.isEnabled &&
    hasNotCompletedAction(completedActions?.licensingFullDialog?.date, period);

  useOpenOverHome(isDue, () => {
    // The screen notes it with the person once it is in sight.
    dispatch(rememberShown('licensingFullDialog'));
    navigation.navigate('LicensingScreen');
  });
};

/** The drawers of the IPVA may open over Home, but not while it asks about the vehicle. */
const useIpvaDrawerPlace = (isFocused: boolean, isBeingConfirmed: boolean) => {
  const { setDrawerScreen, setIsDrawerBlocked } = useIpvaExperienceDrawer();

  useEffect(() => {
    if (!isFocused) return undefined;
    setDrawerScreen('HOME');
    return () => setDrawerScreen('OTHER');
  }, [isFocused, setDrawerScreen]);

  useEffect(() => {
    if (isFocused && !isBeingConfirmed) setIsDrawerBlocked(false);
  }, [isFocused, isBeingConfirmed, setIsDrawerBlocked]);
};
