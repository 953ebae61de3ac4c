import { type RouteProp, useRoute } from '@react-navigation/native';
import type { ComponentType } from 'react';

import { logEvent, sendEventFirebase } from '@/analytics/analytics';
import { getVehicleIconName } from '@/api/vehicle/getVehicleIconName';
import { getTestABConfig } from '@/config/testAB';
import type { IconName } from '@/design-system';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useShouldDisplayCnh } from '@/hooks/driversLicense/useShouldDisplayCnh';
import { useShouldDisplayServiceTab } from '@/hooks/services/useShouldDisplayServiceTab';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { Home } from '@/screens/Home/Home';

import { OrdersNews } from './OrdersNews';
import type { MainStackParams, TabRoute } from './routes';
import { screen } from './screen';

const DriverLicenseV2 = screen('DriverLicenseV2', () => import('@/screens/DriverLicense/DriverLicenseV2'));
const NewOrdersScreen = screen('NewOrdersScreen', () => import('@/screens/Orders/NewOrdersScreen'));
const Orders = screen('Orders', () => import('@/screens/Orders/Orders'));
const ServicesScreens = screen('ServicesScreens', () => import('@/screens/Services/ServicesScreens'));
const Vehicle = screen('Vehicle', () => import('@/screens/Vehicle/Vehicle'));

type TabEntry = {
  name: TabRoute;
  label: string;
  icon: IconName;
  component: ComponentType;
  /** Marks the tab until the person opens it. */
  news?: ComponentType;
  /** Reports a press on the tab to the analytics. */
  onPress?: () => void;
};

/** The tabs that this person has now, from left to right. The licence's tab stays while it is open. */
export const useTabs = (isLicenseOpen: boolean): TabEntry[] => {
  const { data: vehicle } = useVehicle();
  const hasReceipts = useTestABConfig().testABComprovantesNoApp === 'test';
  // A reload or a link may lead to such a tab before the data are there that decide about it.
  const asked = useRoute<RouteProp<MainStackParams, 'TabOutlet'>>().params?.screen;
  const hasLicense = useShouldDisplayCnh() || isLicenseOpen;
  const hasServices = useShouldDisplayServiceTab(asked === 'ServicesScreen');

  const tabs: (TabEntry | false)[] = [
    { name: 'Home', label: 'Início', icon: 'Home', component: Home },
    {
      name: 'Vehicle',
      label: 'Veículo',
      icon: getVehicleIconName(vehicle.tipo),
      component: Vehicle,
      onPress: tellVehicleTab,
    },
    hasLicense && { name: 'DriverLicenseV2', label: 'CNH', icon: 'CNH', component: DriverLicenseV2 },
    {
      name: 'Orders',
      label: 'Pedidos',
      icon: 'Dinheiro2',
      component: hasReceipts ? NewOrdersScreen : Orders,
      news: hasReceipts ? OrdersNews : undefined,
      onPress: tellOrdersTab,
    },
    hasServices && { name: 'ServicesScreen', label: 'Serviços', icon: 'Loja', component: ServicesScreens },
  ];
  return tabs.filter((tab) => tab !== false);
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
