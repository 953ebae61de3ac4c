import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { AppState } from 'react-native';

import { lookAgain, type QueryName } from '@/api/queryClient';
import { isOffline } from '@/platform/network';

/** What may have changed while the app was away, by the first piece of its query key. The documents come with the debits. */
const OUTDATED: QueryName[] = ['vehicleDebits', 'use-tarvio-services', 'driversLicense', 'userPermissions', 'orders'];

/** When the app comes back to the front, the screens that show what may have changed fetch it again. */
export const useUpdateFromBackgroundState = () => {
  const navigation = useNavigation();

  useEffect(() => {
    let last = AppState.currentState;
    const subscription = AppState.addEventListener('change', async (state) => {
      const isBack = (last === 'background' || last === 'inactive') && state === 'active';
      last = state;
      if (!isBack) return;
      if (await isOffline().catch(() => false)) navigation.navigate('CrlvOffline');
      for (const key of OUTDATED) void lookAgain([key]);
    });
    return () => subscription.remove();
  }, [navigation]);
};
