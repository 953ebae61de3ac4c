import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

import type { SimStackParams } from '@/navigation/routes';

export const useSimNavigation = () => useNavigation<NativeStackNavigationProp<SimStackParams>>();

/** A reload may bring the screen without what it was opened with. */
export const useSimParams = <Screen extends keyof SimStackParams>() =>
  (useRoute<RouteProp<SimStackParams, Screen>>().params ?? {}) as Partial<NonNullable<SimStackParams[Screen]>>;

/** Ends the proposal: nothing but the services stays below what is said of it. */
export const useEndProposal = () => {
  const main = useNavigation().getParent<NavigationProp<ReactNavigation.RootParamList>>();
  return (screen: 'SimProposalCreatedScreen' | 'SimErrorScreen') =>
    main.reset({
      index: 1,
      routes: [
        { name: 'TabOutlet', params: { screen: 'ServicesScreen' } },
        { name: 'SimStack', params: { screen } },
      ],
    });
};
