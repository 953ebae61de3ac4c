import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';

import type { SimStackParams } from '@/navigation/routes';

export const useSimNavigation = () => useNavigation<NavigationProp<SimStackParams>>();

/** A reload may bring the screen without what it was opened with. */
export const useSimParams = <Screen extends keyof SimStackParams>() =>
  (useRoute<RouteProp<SimStackParams, Screen>>().params ?? {}) as Partial<NonNullable<SimStackParams[Screen]>>;
