import { CommonActions, type NavigationProp, useNavigation } from '@react-navigation/native';
import { createContext, use } from 'react';

import type { Order, OrderSchedule } from '@/api/orders/order';
import { useIPVAExperienceConfig } from '@/hooks/config/useRemoteConfig';
import { toDay } from '@/utils/dates';

export type PaymentMethod = OrderSchedule['paymentMethod'];

export type ProgramedPaymentStackParams = {
  ProgramedPaymentSteps: undefined;
  ProgramedPaymentInfos: undefined;
  ProgramedPaymentScheduler: undefined;
  ProgramedPaymentFinished: { paymentMethod: PaymentMethod };
};

/** The order whose next IPVA instalments are scheduled, with the services' current data. */
export const ProgramedPaymentContext = createContext<{ order?: Order }>({});

export const useProgramedPaymentContext = () => use(ProgramedPaymentContext);

export const useFlowNavigation = () => useNavigation<NavigationProp<ProgramedPaymentStackParams>>();

/**
 * The tax's name, such as "IPVA 2027", as in the rest of the app. If the remote configuration has no year, it is the next
 * instalment's year.
 */
export const useNameOfTax = ({ nextOrderItems }: Order) => {
  const config = useIPVAExperienceConfig();
  const dueIn = toDay(nextOrderItems?.NEXT_IPVA_QUOTA.nextQuotaDueDate ?? '').getFullYear() || '';
  return `IPVA ${(!config?.isDefault && config?.ipvaYear) || dueIn}`.trim();
};

/** Opens the order. If its screen is already in the stack, it goes back there. Otherwise the order opens over the tabs. */
export const useOpenOrder = () => {
  const navigation = useNavigation();
  const { order } = useProgramedPaymentContext();

  return () =>
    navigation.getParent()?.dispatch((state) => {
      const place = state.routes.findIndex(({ name }) => name === 'OrderDetail');
      const tabs = state.routes.find(({ name }) => name === 'TabOutlet') ?? { name: 'TabOutlet' };
      const below = place < 0 ? [tabs] : state.routes.slice(0, place);
      const routes = [...below, { name: 'OrderDetail', ...state.routes[place], params: { order } }];
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 } as typeof state);
    });
};
