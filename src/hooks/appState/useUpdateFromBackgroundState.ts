import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

import { lookAgain, type QueryName } from '@/api/queryClient';
import { isOffline } from '@/platform/network';

import { useOpenKeptDocuments } from './useNavigateWhenOffline';

/**
 * The data that may have changed while the app was in the background, by the first part of their query keys. The documents
 * come with the debits.
 */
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

/** When the app returns to the foreground, screens load again the data that may have changed. */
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
