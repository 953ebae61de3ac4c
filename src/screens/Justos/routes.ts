import { CommonActions, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

import type { JustosStackParams } from '@/navigation/routes';

export const useJustosNavigation = () => useNavigation<NativeStackNavigationProp<JustosStackParams>>();

/** A reload may bring the screen without what it was opened with. */
export const useJustosParams = <Screen extends keyof JustosStackParams>() =>
  (useRoute<RouteProp<JustosStackParams, Screen>>().params ?? {}) as Partial<NonNullable<JustosStackParams[Screen]>>;

/** One that is shown again, over others or without them, keeps its key. */
type Shown = { [Name in keyof JustosStackParams]: { name: Name; params?: JustosStackParams[Name]; key?: string } };

/** Leaves the steps behind: what shows now lies over the services, and nobody goes back into what is done. */
export const useShowOverServices = () => {
  const navigation = useJustosNavigation();
  return (...routes: Shown[keyof JustosStackParams][]) => {
    // The stack stays the same one: a browser's history forgets its steps only then.
    navigation.dispatch((state) => CommonActions.reset({ ...state, index: routes.length - 1, routes } as never));
    navigation.getParent()?.dispatch((state) => {
      const services = { name: 'TabOutlet', params: { screen: 'ServicesScreen' } };
      return CommonActions.reset({ ...state, index: 1, routes: [services, state.routes.at(-1)!] } as never);
    });
  };
};
