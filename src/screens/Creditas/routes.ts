import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

import type { CreditasStackParams } from '@/navigation/routes';

export const useCreditasNavigation = () => useNavigation<NativeStackNavigationProp<CreditasStackParams>>();

/** Leaves the loan for the tab that it stands in. */
export const useLeaveToServices = () => {
  const navigation = useNavigation<NavigationProp<ReactNavigation.RootParamList>>();
  return () => navigation.navigate('TabOutlet', { screen: 'ServicesScreen' }, { pop: true });
};
