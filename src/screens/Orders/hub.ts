import { type NavigationProp, useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';

import { sendEventAndBraze } from '@/analytics/analytics';
import { lookAgain } from '@/api/queryClient';

import type { OrderReceipt } from './useOrdersReceipts';

/** The screens of the orders hub: the list, and the receipts beside it. */
export type OrdersHubParams = {
  SelectOrderType: undefined;
  NewOrdersList: undefined;
  OrdersReceipts: undefined;
  OrderReceiptDetails: { orderReceipt?: OrderReceipt };
};

export const useHubNavigation = () => useNavigation<NavigationProp<OrdersHubParams>>();

/** Home may have fetched the orders long ago, and a message of what became of them can get lost. */
export const useLookAgain = () => useFocusEffect(useCallback(() => void lookAgain(['orders']), []));

/** The way to the receipts: inside the hub they are the next screen, elsewhere they open the hub. */
export const useOpenReceipts = () => {
  const isInHub = ['NewOrdersList', 'SelectOrderType'].includes(useRoute().name);
  const hub = useHubNavigation();
  const navigation = useNavigation();
  return () => {
    sendEventAndBraze('COMPROVANTES_CLICOU_VER_MEUS_COMPROVANTES');
    // Who goes to and fro goes back in one step.
    if (isInHub) hub.navigate('OrdersReceipts', undefined, { pop: true });
    else navigation.navigate('NewOrdersScreen', { screen: 'OrdersReceipts' });
  };
};
