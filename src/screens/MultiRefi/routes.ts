import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { isRejectedByAll } from '@/hooks/loans/useSimulation';
import { goBackAndOn } from '@/hooks/navigation/goBackAndOn';
import type { MultiRefiStackParams } from '@/navigation/routes';

export const useMultiRefiNavigation = () => useNavigation<NativeStackNavigationProp<MultiRefiStackParams>>();

/** After a reload, the screen's params may be missing. */
export const useMultiRefiParams = <Screen extends keyof MultiRefiStackParams>() =>
  (useRoute<RouteProp<MultiRefiStackParams, Screen>>().params ?? {}) as Partial<
    NonNullable<MultiRefiStackParams[Screen]>
  >;

/** The first question. An experiment decides whether the questions are on four pages, or each on its own page. */
export const useFirstQuestion = () =>
  useTestABConfig().testeUpperFunnelTarvioEmprestimosBni560 ? 'MultiRefiFormCPF' : 'MultiRefiPersonalInfo';

/** Opens a screen and removes all questions before it, also for a browser's back button. */
export const useShowOnly = () => {
  const navigation = useMultiRefiNavigation();
  return (route: { name: keyof MultiRefiStackParams; params?: object }) =>
    goBackAndOn(
      () => {
        // At its first screen, this stack can't go back. The main stack would go back instead.
        if (navigation.getState().index > 0) navigation.popToTop();
      },
      () => navigation.reset({ index: 0, routes: [route] }),
    );
};

/** Opens the screen for a refusal or for a failure. After a failure, the answers stay for another try. */
export const useShowSimulationFailure = () => {
  const navigation = useMultiRefiNavigation();
  const showOnly = useShowOnly();
  return (error: unknown, isOfOffers = false) => {
    if (isRejectedByAll(error)) showOnly({ name: 'MultiRefiRejectForAllPartners' });
    else if (isOfOffers) navigation.replace('MultiRefiError', { isOfOffers });
    else navigation.navigate('MultiRefiError');
  };
};
