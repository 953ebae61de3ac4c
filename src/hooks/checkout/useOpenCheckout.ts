import { useNavigation } from '@react-navigation/native';

import { FEATURE_TAGS, getAllUserFeatureAndControlTags } from '@/config/featureTags';
import type { CheckoutParams } from '@/navigation/routes';

import { useUser } from '../user/useUser';

/** Leads to the checkout that this person gets. It sells the vehicle's debits, where nothing else is named. */
export const useOpenCheckout = () => {
  const navigation = useNavigation();
  const { featureTags } = useUser().data.user;

  return (sale?: CheckoutParams) => {
    const tags = getAllUserFeatureAndControlTags(featureTags).featureTags;
    navigation.navigate(tags.includes(FEATURE_TAGS.NewCheckout) ? 'CheckoutStack' : 'RefactoredCheckout', sale);
  };
};
