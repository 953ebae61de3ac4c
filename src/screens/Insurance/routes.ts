import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';

import type { MultiInsuranceStackParams } from '@/navigation/routes';

export const useInsuranceNavigation = () => useNavigation<NavigationProp<MultiInsuranceStackParams>>();

/** After a reload, the screen's params may be missing. */
export const useInsuranceParams = <Screen extends keyof MultiInsuranceStackParams>() =>
  (useRoute<RouteProp<MultiInsuranceStackParams, Screen>>().params ?? {}) as Partial<
    NonNullable<MultiInsuranceStackParams[Screen]>
  >;
