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

/** The order whose next IPVA instalments are programmed, as the services tell of it now. */
export const ProgramedPaymentContext = createContext<{ order?: Order }>({});

export const useProgramedPaymentContext = () => use(ProgramedPaymentContext);

export const useFlowNavigation = () => useNavigation<NavigationProp<ProgramedPaymentStackParams>>();

/** "IPVA 2027": the tax that the whole app speaks of. Without remote word on it the next instalment tells the year. */
export const useNameOfTax = ({ nextOrderItems }: Order) => {
  const config = useIPVAExperienceConfig();
  const dueIn = toDay(nextOrderItems?.NEXT_IPVA_QUOTA.nextQuotaDueDate ?? '').getFullYear() || '';
  return `IPVA ${(!config?.isDefault && config?.ipvaYear) || dueIn}`.trim();
};

/** Leaves for the order, which lies where it was opened before, else over the tabs. */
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
