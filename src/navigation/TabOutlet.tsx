import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';

import { colors, type IconName, Icons } from '@/design-system';
import { ComingSoon } from '@/screens/ComingSoon/ComingSoon';
import { Home } from '@/screens/Home/Home';

import type { TabParams, TabRoute } from './routes';

const Tab = createBottomTabNavigator<TabParams>();

const tabs: { name: TabRoute; label: string; icon: IconName; component: () => React.ReactNode }[] = [
  { name: 'Home', label: 'Início', icon: 'Home', component: Home },
  { name: 'Vehicle', label: 'Veículo', icon: 'Automovel', component: ComingSoon },
  { name: 'Orders', label: 'Pedidos', icon: 'Dinheiro2', component: ComingSoon },
];

/** The tabs of a signed-in person: the bottom of the stack while they are in the app. */
export const TabOutlet = () => (
  <Tab.Navigator
    screenOptions={{
      headerShown: false,
      tabBarActiveTintColor: colors.brand_primary_darkest,
      tabBarInactiveTintColor: colors.neutral_dark,
      tabBarStyle: { height: 72, paddingTop: 8, paddingBottom: 8 },
      tabBarLabelStyle: { fontFamily: 'Roboto-Medium', fontSize: 12 },
    }}
  >
    {tabs.map(({ name, label, icon, component }) => (
      <Tab.Screen
        key={name}
        name={name}
        component={component}
        options={{ tabBarLabel: label, tabBarIcon: ({ color }) => <Icons icon={icon} fill={color} /> }}
      />
    ))}
  </Tab.Navigator>
);
