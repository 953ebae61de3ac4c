import { useRoute } from '@react-navigation/native';

const CHECKOUT_ROUTES = ['RefactoredCheckout', 'CheckoutItemsSelection'];

/** Whether debits can be selected here. Elsewhere the list only shows them. */
export const useIsInCheckout = () => CHECKOUT_ROUTES.includes(useRoute().name);
