import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';

import type { CheckoutStackParams } from '@/navigation/routes';

export type CheckoutStep = keyof CheckoutStackParams;

export const useCheckoutNavigation = () => useNavigation<NavigationProp<CheckoutStackParams>>();

export const useStepParams = <Step extends CheckoutStep>() =>
  (useRoute<RouteProp<CheckoutStackParams, Step>>().params ?? {}) as Partial<NonNullable<CheckoutStackParams[Step]>>;
