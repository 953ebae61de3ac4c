import { useNavigation } from '@react-navigation/native';

/** Closes all screens over the tabs, and shows Home. */
export const useReturnToHome = () => {
  const navigation = useNavigation();
  return () => navigation.navigate('TabOutlet', { screen: 'Home' }, { pop: true });
};
