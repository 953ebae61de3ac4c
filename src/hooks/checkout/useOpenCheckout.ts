import { useNavigation } from '@react-navigation/native';

import { FEATURE_TAGS, getAllUserFeatureAndControlTags } from '@/config/featureTags';

import { useUser } from '../user/useUser';

/** Leads to the checkout that this person gets. It sells the vehicle's debits. */
export const useOpenCheckout = () => {
  const navigation = useNavigation();
  const { featureTags } = useUser().data.user;

  return () => {
    const tags = getAllUserFeatureAndControlTags(featureTags).featureTags;
    navigation.navigate(tags.includes(FEATURE_TAGS.NewCheckout) ? 'CheckoutStack' : 'RefactoredCheckout');
  };
};
