import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';

/** The steps of the checkout. How it is paid stands in the checkout's state, not in their params. */
export type CheckoutStackParams = {
  CheckoutItemsSelection: undefined;
  CheckoutPayment: undefined;
  BilletForm: undefined;
  /** One for each card, counted from 0: the second is pushed over the first. */
  CreditCardForm: { card?: number } | undefined;
  PixForm: undefined;
  InstallmentBilletForm: undefined;
  CheckoutConfirmSummary: undefined;
  /** What the service says of the blocks. */
  OrderWithoutEmission: { description?: string } | undefined;
};

export type CheckoutStep = keyof CheckoutStackParams;

export const useCheckoutNavigation = () => useNavigation<NavigationProp<CheckoutStackParams>>();

export const useStepParams = <Step extends CheckoutStep>() =>
  (useRoute<RouteProp<CheckoutStackParams, Step>>().params ?? {}) as Partial<NonNullable<CheckoutStackParams[Step]>>;
