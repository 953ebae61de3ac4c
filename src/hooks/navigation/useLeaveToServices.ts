import { useNavigation } from '@react-navigation/native';

/** Closes a partner's flow, wherever it was opened from: the services show what has come of it. */
export const useLeaveToServices = () => {
  const navigation = useNavigation();
  return () => navigation.navigate('TabOutlet', { screen: 'ServicesScreen' }, { pop: true });
};
