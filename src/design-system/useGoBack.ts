import { useNavigation } from '@react-navigation/native';

/** Goes back one screen, if there is one. */
export const useGoBack = () => {
  const navigation = useNavigation();
  return () => {
    if (navigation.canGoBack()) navigation.goBack();
  };
};
