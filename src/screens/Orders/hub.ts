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

/** The screens of the orders hub: the list and the receipts. */
export type OrdersHubParams = {
  SelectOrderType: undefined;
  NewOrdersList: undefined;
  OrdersReceipts: undefined;
  OrderReceiptDetails: { orderReceipt?: OrderReceipt };
};

export const useHubNavigation = () => useNavigation<NavigationProp<OrdersHubParams>>();

/** Home may have loaded the orders long ago, and the message about a change may have got lost. */
export const useLookAgain = () =>
  useFocusEffect(
    useCallback(() => {
      void lookAgain(['orders']);
      void lookAgain(['openPayments']);
      void lookAgain(['getAllInsurancesSuhai']);
      lookAgainAtLoan();
    }, []),
  );

/** A link can open these pages over the tabs. Without the tab bar, they need a back button. */
export const useWayBack = () => {
  const onLeftIconPress = useGoBack();
  return isInTab(useNavigation()) ? undefined : ({ leftIcon: 'SetaEsquerda', onLeftIconPress } as const);
};

const isInTab = (navigation?: Pick<NavigationProp<ParamListBase>, 'getParent' | 'getState'>): boolean =>
  Boolean(navigation) && (navigation!.getState()?.type === 'tab' || isInTab(navigation!.getParent()));

/** Opens the receipts. Inside the hub they are the next screen. From elsewhere, this opens the hub. */
export const useOpenReceipts = () => {
  const isInHub = ['NewOrdersList', 'SelectOrderType'].includes(useRoute().name);
  const hub = useHubNavigation();
  const navigation = useNavigation();
  return () => {
    sendEventAndBraze('COMPROVANTES_CLICOU_VER_MEUS_COMPROVANTES');
    // If the person switches between the pages several times, one step back is enough.
    if (isInHub) hub.navigate('OrdersReceipts', undefined, { pop: true });
    else navigation.navigate('NewOrdersScreen', { screen: 'OrdersReceipts' });
  };
};
