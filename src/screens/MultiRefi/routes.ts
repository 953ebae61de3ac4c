import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { isRejectedByAll } from '@/hooks/loans/useSimulation';
import type { MultiRefiStackParams } from '@/navigation/routes';

export const useMultiRefiNavigation = () => useNavigation<NativeStackNavigationProp<MultiRefiStackParams>>();

/** A reload may bring the screen without what it was opened with. */
export const useMultiRefiParams = <Screen extends keyof MultiRefiStackParams>() =>
  (useRoute<RouteProp<MultiRefiStackParams, Screen>>().params ?? {}) as Partial<
    NonNullable<MultiRefiStackParams[Screen]>
  >;

/** Where the questions begin: on four pages, or each on one of its own. */
export const useFirstQuestion = () =>
  useTestABConfig().testeUpperFunnelTarvioEmprestimosBni560 ? 'MultiRefiFormCPF' : 'MultiRefiPersonalInfo';

/** Tells a failure from a refusal. After a failure the answers are kept for another try. */
export const useShowSimulationFailure = () => {
  const navigation = useMultiRefiNavigation();
  return (error: unknown, isOfOffers = false) => {
    if (isRejectedByAll(error)) {
      navigation.reset({ index: 0, routes: [{ name: 'MultiRefiRejectForAllPartners' }] });
    } else if (isOfOffers) navigation.replace('MultiRefiError', { isOfOffers });
    else navigation.navigate('MultiRefiError');
  };
};
