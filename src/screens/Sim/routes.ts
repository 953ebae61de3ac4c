import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

import { useEndOverServices } from '@/hooks/navigation/useEndOverServices';
import type { SimStackParams } from '@/navigation/routes';

export const useSimNavigation = () => useNavigation<NativeStackNavigationProp<SimStackParams>>();

/** After a reload, the screen's params may be missing. */
export const useSimParams = <Screen extends keyof SimStackParams>() =>
  (useRoute<RouteProp<SimStackParams, Screen>>().params ?? {}) as Partial<NonNullable<SimStackParams[Screen]>>;

/** Ends the proposal and shows its result. Only the services stay below that screen. */
export const useEndProposal = () => {
  const end = useEndOverServices();
  return (screen: 'SimProposalCreatedScreen' | 'SimErrorScreen' | 'SimPosPedido') => end('SimStack', { screen });
};
