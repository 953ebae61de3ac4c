import { useRoute } from '@react-navigation/native';

const CHECKOUT_ROUTES = ['RefactoredCheckout', 'CheckoutItemsSelection'];

/** True if debits can be selected on this screen. Other screens only show them. */
export const useIsInCheckout = () => CHECKOUT_ROUTES.includes(useRoute().name);
