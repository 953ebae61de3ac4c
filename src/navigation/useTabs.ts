import type { ComponentType } from 'react';

import { logEvent, sendEventFirebase } from '@/analytics/analytics';
import { getVehicleIconName } from '@/api/vehicle/getVehicleIconName';
import { getTestABConfig } from '@/config/testAB';
import type { IconName } from '@/design-system';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { ComingSoon } from '@/screens/ComingSoon/ComingSoon';
import { Home } from '@/screens/Home/Home';

import { OrdersNews } from './OrdersNews';
import type { TabRoute } from './routes';
import { screen } from './screen';

const Orders = screen('Orders', () => import('@/screens/Orders/Orders'));

type TabEntry = {
  name: TabRoute;
  label: string;
  icon: IconName;
  component: ComponentType;
  /** Marks the tab until it has been opened. */
  news?: ComponentType;
  /** What a press that changes to the tab tells the analytics. */
  onPress?: () => void;
};

/** The tabs that this person has now, from left to right. */
export const useTabs = (): TabEntry[] => {
  const { data: vehicle } = useVehicle();
  const { testABComprovantesNoApp } = useTestABConfig();

  return [
    { name: 'Home', label: 'Início', icon: 'Home', component: Home },
    {
      name: 'Vehicle',
      label: 'Veículo',
      icon: getVehicleIconName(vehicle.tipo),
      component: ComingSoon,
      onPress: tellVehicleTab,
    },
    {
      name: 'Orders',
      label: 'Pedidos',
      icon: 'Dinheiro2',
      component: Orders,
      news: testABComprovantesNoApp === 'test' ? OrdersNews : undefined,
      onPress: tellOrdersTab,
    },
  ];
};

const tellVehicleTab = () => {
  const { assistenciaEnabled } = getTestABConfig();
  logEvent('CLICOU_NA_ABA_DE_VEICULO', { ASSISTENCIA_DISPONIVEL: assistenciaEnabled });
  sendEventFirebase('app_home_click', {
    target: 'tab',
    identifier: 'veiculos',
    assistanceEnabled: assistenciaEnabled,
  });
};

const tellOrdersTab = () => {
  logEvent('CLICOU_NA_ABA_DE_PEDIDOS');
  sendEventFirebase('app_home_click', { target: 'tab', identifier: 'pedidos' });
};
