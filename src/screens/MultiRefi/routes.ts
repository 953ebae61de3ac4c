import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { isRejectedByAll } from '@/hooks/loans/useSimulation';
import { goBackAndOn } from '@/hooks/navigation/goBackAndOn';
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

/** Leaves nothing of the questions to go back to, for a browser's way back either. */
export const useShowOnly = () => {
  const navigation = useMultiRefiNavigation();
  return (route: { name: keyof MultiRefiStackParams; params?: object }) =>
    goBackAndOn(
      () => {
        // The main stack would go back in place of one that is at its first screen.
        if (navigation.getState().index > 0) navigation.popToTop();
      },
      () => navigation.reset({ index: 0, routes: [route] }),
    );
};

/** Tells a failure from a refusal. After a failure the answers are kept for another try. */
export const useShowSimulationFailure = () => {
  const navigation = useMultiRefiNavigation();
  const showOnly = useShowOnly();
  return (error: unknown, isOfOffers = false) => {
    if (isRejectedByAll(error)) showOnly({ name: 'MultiRefiRejectForAllPartners' });
    else if (isOfOffers) navigation.replace('MultiRefiError', { isOfOffers });
    else navigation.navigate('MultiRefiError');
  };
};
