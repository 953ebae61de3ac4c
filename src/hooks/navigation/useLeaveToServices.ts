import { useNavigation } from '@react-navigation/native';

/** Closes a partner's flow and opens the services, which show the result. */
export const useLeaveToServices = () => {
  const navigation = useNavigation();
  return () => navigation.navigate('TabOutlet', { screen: 'ServicesScreen' }, { pop: true });
};
