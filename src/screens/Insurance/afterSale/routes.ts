import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';

import type { SuhaiStackParams } from '@/navigation/routes';

export const useSuhaiNavigation = () => useNavigation<NavigationProp<SuhaiStackParams>>();

/** After a reload, the screen's params may be missing. */
export const useSuhaiParams = <Screen extends keyof SuhaiStackParams>() =>
  (useRoute<RouteProp<SuhaiStackParams, Screen>>().params ?? {}) as Partial<NonNullable<SuhaiStackParams[Screen]>>;
