import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';

import type { MultiInsuranceStackParams } from '@/navigation/routes';

export const useInsuranceNavigation = () => useNavigation<NavigationProp<MultiInsuranceStackParams>>();

/** A reload may bring the screen without what it was opened with. */
export const useInsuranceParams = <Screen extends keyof MultiInsuranceStackParams>() =>
  (useRoute<RouteProp<MultiInsuranceStackParams, Screen>>().params ?? {}) as Partial<
    NonNullable<MultiInsuranceStackParams[Screen]>
  >;
