import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

import { lookAgain, type QueryName } from '@/api/queryClient';
import { isOffline } from '@/platform/network';

import { useOpenKeptDocuments } from './useNavigateWhenOffline';

/** What may have changed while the app was away, by the first piece of its query key. The documents come with the debits. */
const OUTDATED: QueryName[] = [
  'vehicleDebits',
  'use-tarvio-services',
  'driversLicense',
  'userPermissions',
  'orders',
  'creditas',
  'vehicleAssist',
  'getAllInsurancesSuhai',
  'usePolicyVehicleIdLast',
  'useInsuranceInstallments',
  'getQuotationMultiInsurance',
  'useQuotationInsuranceJustos',
  'JustosQuotation',
];

/** When the app comes back to the front, the screens that show what may have changed fetch it again. */
export const useUpdateFromBackgroundState = () => {
  const openKeptDocuments = useOpenKeptDocuments();

  const update = useEffectEvent(async () => {
    if (await isOffline().catch(() => false)) openKeptDocuments();
    for (const key of OUTDATED) void lookAgain([key]);
  });

  useEffect(() => {
    let last = AppState.currentState;
    const subscription = AppState.addEventListener('change', (state) => {
      const isBack = (last === 'background' || last === 'inactive') && state === 'active';
      last = state;
      if (isBack) void update();
    });
    return () => subscription.remove();
  }, []);
};
