import { CommonActions, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

import type { JustosStackParams } from '@/navigation/routes';

export const useJustosNavigation = () => useNavigation<NativeStackNavigationProp<JustosStackParams>>();

/** After a reload, the screen's params may be missing. */
export const useJustosParams = <Screen extends keyof JustosStackParams>() =>
  (useRoute<RouteProp<JustosStackParams, Screen>>().params ?? {}) as Partial<NonNullable<JustosStackParams[Screen]>>;

/** A screen that is shown again keeps its key. */
type Shown = { [Name in keyof JustosStackParams]: { name: Name; params?: JustosStackParams[Name]; key?: string } };

/** Removes the finished steps, so that nobody goes back to them. Only the services stay below the new screens. */
export const useShowOverServices = () => {
  const navigation = useJustosNavigation();
  return (...routes: Shown[keyof JustosStackParams][]) => {
    // The stack keeps its identity. Otherwise a browser's history would keep the old steps.
    navigation.dispatch((state) => CommonActions.reset({ ...state, index: routes.length - 1, routes } as never));
    navigation.getParent()?.dispatch((state) => {
      const services = { name: 'TabOutlet', params: { screen: 'ServicesScreen' } };
      return CommonActions.reset({ ...state, index: 1, routes: [services, state.routes.at(-1)!] } as never);
    });
  };
};
