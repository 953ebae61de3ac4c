import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

import type { getScreenNameAccordingBvBankProposalStatus } from '@/components/orders/openUnifiedOrder';
import { useEndOverServices } from '@/hooks/navigation/useEndOverServices';
import type { BvBankStackParams } from '@/navigation/routes';

type Navigation = NativeStackNavigationProp<BvBankStackParams>;

export const useBvNavigation = () => useNavigation<Navigation>();

/** A reload may bring the screen without what it was opened with. */
export const useBvParams = <Screen extends keyof BvBankStackParams>() =>
  (useRoute<RouteProp<BvBankStackParams, Screen>>().params ?? {}) as Partial<NonNullable<BvBankStackParams[Screen]>>;

/** BV won't lend: there is nothing to go back to. `comeToThisScreenFrom` is for the analytics. */
export const onErrorNavigationBvStack = (navigation: Navigation, comeToThisScreenFrom: string) =>
  navigation.reset({ index: 0, routes: [{ name: 'BvBankProposalDeniedScreen', params: { comeToThisScreenFrom } }] });

type Ending = NonNullable<ReturnType<typeof getScreenNameAccordingBvBankProposalStatus>>;

/** Ends what was begun, in either stack: nothing but the services stays below what is said of it. */
export const useEndBv = () => {
  const end = useEndOverServices();
  return (screen: Ending, params?: { comeToThisScreenFrom: string }) => end('BvBankStack', { screen, params });
};
