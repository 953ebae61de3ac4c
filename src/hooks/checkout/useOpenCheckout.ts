import { useNavigation } from '@react-navigation/native';

import { FEATURE_TAGS, getAllUserFeatureAndControlTags } from '@/config/featureTags';
import type { CheckoutParams } from '@/navigation/routes';

import { useUser } from '../user/useUser';

/** Leads to the checkout that this person gets. It sells the vehicle's debits, where nothing else is named. */
export const useOpenCheckout = () => {
  const navigation = useNavigation();
  const { featureTags } = useUser().data.user;

  return (sale?: CheckoutParams) => navigation.navigate(checkoutOf(featureTags), sale);
};

/** Which checkout somebody with these tags gets. */
export const checkoutOf = (tags?: string[] | null) =>
  getAllUserFeatureAndControlTags(tags).featureTags.includes(FEATURE_TAGS.NewCheckout)
    ? 'CheckoutStack'
    : 'RefactoredCheckout';
