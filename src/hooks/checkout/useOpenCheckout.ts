import { useNavigation } from '@react-navigation/native';

import { FEATURE_TAGS, getAllUserFeatureAndControlTags } from '@/config/featureTags';
import type { CheckoutParams } from '@/navigation/routes';

import { useUser } from '../user/useUser';

/** Opens the checkout for this person. Without `sale`, it sells the vehicle's debits. */
export const useOpenCheckout = () => {
  const navigation = useNavigation();
  const { featureTags } = useUser().data.user;

  return (sale?: CheckoutParams) => navigation.navigate(checkoutOf(featureTags), sale);
};

/** The checkout for a person with these tags. */
export const checkoutOf = (tags?: string[] | null) =>
  getAllUserFeatureAndControlTags(tags).featureTags.includes(FEATURE_TAGS.NewCheckout)
    ? 'CheckoutStack'
    : 'RefactoredCheckout';
