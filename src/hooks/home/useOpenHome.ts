import { useNavigation } from '@react-navigation/native';

import type { HomeRouteParams } from '@/navigation/routes';

/** Ends a flow on Home and removes all screens before it. It also works inside a nested stack. */
export const useOpenHome = () => {
  const navigation = useNavigation();
  return (params?: HomeRouteParams) =>
    navigation.reset({ index: 0, routes: [{ name: 'TabOutlet', params: { screen: 'Home', params } }] });
};
