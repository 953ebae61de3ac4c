import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

import { awaitsPayment, type Order } from '@/api/orders/order';
import { lookAgain, queryClient, type QueryName } from '@/api/queryClient';
import { isOffline } from '@/platform/network';
import { fetchAnnounced } from '@/push/fetchAnnounced';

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
  'creditas',
  'vehicleAssist',
  'getAllInsurancesSuhai',
  'usePolicyVehicleIdLast',
  'useInsuranceInstallments',
  'getQuotationMultiInsurance',
  'useQuotationInsuranceJustos',
  'JustosQuotation',
];

const hasOpenPix = () =>
  queryClient
    .getQueryData<Order[]>(['orders'])
    ?.some((order) => order.payment_method === 'PIX' && awaitsPayment(order));

/** When the app returns to the foreground, screens load again the data that may have changed. */
export const useUpdateFromBackgroundState = () => {
  const openKeptDocuments = useOpenKeptDocuments();

  const update = useEffectEvent(async () => {
    if (await isOffline().catch(() => false)) openKeptDocuments();
    for (const key of OUTDATED) void lookAgain([key]);
    // They may have paid a Pix in their bank's app. The services learn that some seconds later.
    void (hasOpenPix() ? fetchAnnounced('orders') : lookAgain(['orders']));
  });

  // A phone's browser may have dropped the page while they paid. So it also looks once it has loaded the orders.
  useEffect(() => {
    const stopListening = queryClient.getQueryCache().subscribe(() => {
      if (!queryClient.getQueryData(['orders'])) return;
      stopListening();
      if (hasOpenPix()) void fetchAnnounced('orders');
    });
    return stopListening;
  }, []);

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
