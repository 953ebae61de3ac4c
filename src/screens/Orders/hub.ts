import {
  type NavigationProp,
  type ParamListBase,
  useFocusEffect,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import { useCallback } from 'react';

import { sendEventAndBraze } from '@/analytics/analytics';
import { lookAgain } from '@/api/queryClient';
import { useGoBack } from '@/design-system/useGoBack';
import { lookAgainAtLoan } from '@/hooks/loans/useRefi';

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
export const useLookAgain = () =>
  useFocusEffect(
    useCallback(() => {
      void lookAgain(['orders']);
      void lookAgain(['openPayments']);
      void lookAgain(['getAllInsurancesSuhai']);
      lookAgainAtLoan();
    }, []),
  );

/** A link can open these pages over the tabs, where there is no bar to leave them by. */
export const useWayBack = () => {
  const onLeftIconPress = useGoBack();
  return isInTab(useNavigation()) ? undefined : ({ leftIcon: 'SetaEsquerda', onLeftIconPress } as const);
};

const isInTab = (navigation?: Pick<NavigationProp<ParamListBase>, 'getParent' | 'getState'>): boolean =>
  Boolean(navigation) && (navigation!.getState()?.type === 'tab' || isInTab(navigation!.getParent()));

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
