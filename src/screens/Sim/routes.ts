import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

import { useEndOverServices } from '@/hooks/navigation/useEndOverServices';
import type { SimStackParams } from '@/navigation/routes';

export const useSimNavigation = () => useNavigation<NativeStackNavigationProp<SimStackParams>>();

/** A reload may bring the screen without what it was opened with. */
export const useSimParams = <Screen extends keyof SimStackParams>() =>
  (useRoute<RouteProp<SimStackParams, Screen>>().params ?? {}) as Partial<NonNullable<SimStackParams[Screen]>>;

/** Ends the proposal: nothing but the services stays below what is said of it. */
export const useEndProposal = () => {
  const end = useEndOverServices();
  return (screen: 'SimProposalCreatedScreen' | 'SimErrorScreen' | 'SimPosPedido') => end('SimStack', { screen });
};
