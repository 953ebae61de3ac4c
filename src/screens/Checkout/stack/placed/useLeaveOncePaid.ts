import { CommonActions, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';

import { awaitsPayment, findListed, type Order } from '@/api/orders/order';
import { useOrders } from '@/hooks/orders/useOrders';

/**
 * Once the services say that the order is paid or cancelled, the order's own page opens. So nobody is asked to pay it
 * again.
 */
export const useLeaveOncePaid = (order?: Order) => {
  const navigation = useNavigation();
  const { key } = useRoute();
  const current = findListed(useOrders().data, order?.id);
  const isSettled = Boolean(order && awaitsPayment(order) && current && !awaitsPayment(current));

  useEffect(() => {
    if (!isSettled) return;
    navigation.dispatch((state) => {
      const isLast = state.routes.at(-1)?.key === key;
      const routes = state.routes.flatMap((route) => {
        if (route.key !== key) return route;
        return isLast ? { name: 'OrderDetail', params: { order: current } } : [];
      });
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 } as never);
    });
  }, [current, isSettled, key, navigation]);
};
